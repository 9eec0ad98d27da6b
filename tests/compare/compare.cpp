// Compares two builds of the library: calls every function of a table with the same arguments in both.
//
//     compare OLD NEW [--times] <table
//
// Lists the functions whose pixels, values or statuses differ, and those that crash or touch memory outside
// their images in NEW only, each with its smallest example; with --times, also those that take over 15 % longer.
//
// Each image lies in a slot of its own between two protected pages, at the slot's end or at its beginning.
// Where OLD reads or writes outside an image (most filters do), the image gets the smallest margin that OLD
// is content with; what NEW touches beyond that is a finding.
#include <dlfcn.h>
#include <sched.h>
#include <setjmp.h>
#include <signal.h>
#include <sys/mman.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <time.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdarg>
#include <cstdint>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <iostream>
#include <map>
#include <sstream>
#include <string>
#include <type_traits>
#include <vector>

using std::string;

// ---- The table of functions --------------------------------------------------------------------------------

using Exported = int32_t (*)(uint64_t, uint64_t, uint64_t, uint64_t, uint64_t, uint64_t, double, double,
                             double, double, double, double, double, double, std::array<uint64_t, 24>);

string format(const char* pattern, ...)
{
    char text[400];
    va_list values;
    va_start(values, pattern);
    vsnprintf(text, sizeof text, pattern, values);
    va_end(values);
    return text;
}

// How an argument is made; the script `run`, which writes the table, tells what the details mean for each kind.
struct Parameter {
    string kind, name, type, detail, more;
};

struct Call {
    string name;
    std::vector<Parameter> parameters;
    Exported function[2]; // in OLD and in NEW
};

struct Function {
    string name, family;
    std::vector<Call> calls;      // size queries, the call that makes a plan, and the function itself
    void (*release[2])(uint64_t); // frees a plan that a call has allocated
    bool isMissing, isComparable;
};

// ---- Pixels ------------------------------------------------------------------------------------------------

uint64_t randomState;

uint64_t randomBits()
{
    randomState ^= randomState << 13;
    randomState ^= randomState >> 7;
    return randomState ^= randomState << 17;
}

int randomInt(int low, int high) { return low + int((randomBits() >> 20) % uint64_t(high - low + 1)); }
double randomReal(double low, double high)
{
    return low + (high - low) * double(randomBits() >> 11) * 0x1p-53;
}

template <class F> auto withType(const string& type, F f)
{
    if (type == "8u") return f(uint8_t());
    if (type == "8s") return f(int8_t());
    if (type == "16u") return f(uint16_t());
    if (type == "16s") return f(int16_t());
    if (type == "32u") return f(uint32_t());
    if (type == "32s") return f(int32_t());
    if (type == "64s") return f(int64_t());
    if (type == "32f") return f(float());
    return f(double());
}

size_t bytesOf(const string& type)
{
    return withType(type, [](auto zero) { return sizeof zero; });
}

// A brightness of 0 to 255 in the range of a pixel type.
template <class T> T brightness(double value)
{
    if (std::is_floating_point<T>::value) return T(value);
    if (sizeof(T) > 2) return T(value * 1000);
    const double scale = sizeof(T) == 1 ? 1 : 257;
    return T((std::is_signed<T>::value ? value - 128 : value) * scale);
}

enum Picture { Photograph, Noise, Flat, White };
const char* const pictureNames[] = {"photograph", "noise", "flat", "white"};

template <class T> void paintRow(T* row, int count, int channels, int y, Picture picture, double flat)
{
    for (int i = 0; i < count; ++i) {
        if (picture == Photograph) {
            const double x = i / channels;
            const double wave = std::abs(std::fmod(x * 2.3 + y * 1.7 + i % channels * 40, 340) - 170);
            row[i] = brightness<T>(wave + flat / 4 + double(randomBits() >> 60));
        } else if (picture == Noise) {
            const uint64_t bits = randomBits() >> 8;
            row[i] = std::is_floating_point<T>::value ? T(double(bits) * 0x1p-55 - 1) : T(bits);
        } else {
            row[i] = brightness<T>(picture == Flat ? flat : 255);
        }
    }
}

// ---- Memory ------------------------------------------------------------------------------------------------

constexpr size_t pageBytes = 4096, slotBytes = 64u << 20;
constexpr int slotCount = 40;
uint8_t *arena, *initial, *expected; // what the calls see; the same before both calls; after OLD's call

uint8_t* slotBegin(int slot) { return arena + slot * (slotBytes + pageBytes) + pageBytes; }

uint8_t* reserve(bool withProtectedPages)
{
    const size_t bytes = slotCount * (slotBytes + pageBytes) + pageBytes;
    void* memory =
        mmap(nullptr, bytes, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE, -1, 0);
    if (memory == MAP_FAILED) exit(2);
    for (int slot = 0; withProtectedPages && slot <= slotCount; ++slot)
        mprotect(static_cast<uint8_t*>(memory) + slot * (slotBytes + pageBytes), pageBytes, PROT_NONE);
    return static_cast<uint8_t*>(memory);
}

// An image with its margins, or a vector: an image of one row.
struct Block {
    string name, type;
    uint8_t* begin;
    size_t step, rowBytes;
    int rows, channels, margin;
    bool isResult; // an argument of the function itself, not of the calls before it

    size_t bytes() const { return step * (rows - 1) + rowBytes; }
    uint8_t* in(uint8_t* copy) const { return copy + (begin - arena); }
};

// ---- Arguments ---------------------------------------------------------------------------------------------

struct Argument {
    enum { Integer, Pair, Real, Memory } kind;
    uint64_t value[2]; // for memory: its slot
    double real;
};

const std::map<string, uint64_t> memorySlots = {{"plan", 0}, {"init", 1}, {"buffer", 2}};
uint64_t allocatedPlan; // by the build itself
volatile int* runningBuild;

// One call with all its arguments. Arguments of the same name are the same in the calls that come before it.
class Case {
public:
    std::vector<std::vector<Argument>> arguments;
    std::vector<Block> blocks;
    const int32_t* memorySizes[3] = {}; // as the size queries tell them
    string text;
    int width, height;
    bool fits = true;

    Case(const Function& function, int number, int margin, bool timed)
        : number(number), margin(margin), timed(timed)
    {
        randomState = std::hash<string>()(function.name) * 2 + 1 + uint64_t(number) * 0x9E3779B97F4A7C15;
        for (int i = 0; i < 9; ++i) randomBits();
        // Widths around strips and tiles, and those of pictures.
        static const int widths[] = {3265, 64, 6529, 640, 9000, 256, 3265, 1920, 6529, 33, 4097, 128};
        static const int common[][2] = {{640, 480}, {1280, 720}, {320, 240}};
        width = height = 1;
        if (timed)
            width = common[number % 3][0], height = common[number % 3][1];
        else if (number % 3 == 2)
            width = widths[number / 3 % 12], height = randomInt(1, 4);
        else if (number)
            width = randomInt(1, 70), height = randomInt(1, 40);
        picture = timed ? Photograph : Picture(std::max(0, randomInt(-2, 3)));
        text = pictureNames[picture];
        for (const Call& call : function.calls) {
            isResult = &call == &function.calls.back();
            arguments.emplace_back();
            for (const Parameter& parameter : call.parameters) arguments.back().push_back(make(parameter));
        }
    }

private:
    int number, margin;
    bool timed, isResult = false;
    Picture picture;
    std::array<int, 2> window = {1, 1}; // of the last mask, kernel or pattern
    std::map<string, Argument> known;
    std::map<string, std::array<int, 2>> extents;
    std::map<string, int> steps;
    int slot = 3; // the first three are for plans and buffers

    void note(const string& name, const string& value) { text += ", " + name + " " + value; }

    std::array<int, 2> extent(const string& name)
    {
        if (extents.count(name)) return extents[name];
        std::array<int, 2> size = {width, height};
        if (name == "transposed") return {height, width};
        if (name == "order") // the keys of `known` are a kind and a name
            return {1 << known["numberorderX"].value[0], 1 << known["numberorderY"].value[0]};
        const bool isPattern = name.find("pattern") == 0 || name.find("src2") == 0;
        if (isPattern || name.find("mask") == 0 || name.find("kernel") == 0 || name.find("block") == 0) {
            const int most = randomInt(0, 7) ? 9 : 35; // large ones have engines of their own
            const bool odd = randomInt(0, 2);
            const int side = randomInt(1, most / 2) * 2 + 1;
            for (int& s : size) s = std::min(isPattern ? s : most, odd ? side : randomInt(1, most));
            window = size;
        } else if (name.find("dst") == 0) {
            const double factor = randomInt(0, 1) ? 1 : randomReal(0.3, timed ? 1.2 : 2.2);
            for (int& s : size) s = std::max(1, int(s * factor)) + (timed ? 8 : randomInt(0, 9));
        }
        note(name, format("%dx%d", size[0], size[1]));
        return extents[name] = size;
    }

    Block& addBlock(const string& name, const string& type, int columns, int rows, int channels, int border)
    {
        const size_t element = bytesOf(type), rowBytes = (columns + 2 * border) * channels * element;
        const size_t unit = timed ? 64 : randomInt(0, 7) ? 0 : 2048; // whose multiples share cache sets
        const size_t gap = unit ? -rowBytes % unit / element : randomInt(0, 2) ? randomInt(0, 40) : 0;
        const size_t step = steps.count(name) ? steps[name] : rowBytes + gap * element; // planes share one
        Block block = {name, type, nullptr, step, rowBytes, rows + 2 * border, channels, border, isResult};
        const bool atEnd = rows == 1 || randomInt(0, 2);
        if (slot == slotCount || block.bytes() > slotBytes) {
            fits = false;
            slot = 3;
            block.rows = 1;
            block.rowBytes = block.step = 64;
        }
        const size_t shift = timed && number / 3 % 2 ? channels * element : 0; // a region may begin anywhere
        block.begin = slotBegin(slot) + (atEnd ? slotBytes - block.bytes() - shift : 0);
        ++slot;
        blocks.push_back(block);
        return blocks.back();
    }

    uint64_t image(const Parameter& p, int channels, const string& size)
    {
        const auto [columns, rows] = extent(size);
        Block& block = addBlock(p.name, p.type, columns, rows, channels, margin);
        steps[p.name] = int(block.step);
        const double flat = randomInt(0, 255);
        constexpr int painted = 60; // the rows below repeat these
        for (int y = 0; fits && y < block.rows; ++y) {
            uint8_t* row = block.begin + y * block.step;
            if (y >= painted)
                memcpy(row, row - painted * block.step, block.rowBytes);
            else
                withType(p.type, [&](auto zero) {
                    using T = decltype(zero);
                    const int count = int(block.rowBytes / sizeof(T));
                    paintRow(reinterpret_cast<T*>(row), count, channels, y, picture, flat);
                });
            for (size_t x = 0; p.name == "mask" && x < block.rowBytes; ++x)
                row[x] *= row[x] & 1; // with holes
        }
        return uint64_t(block.begin + margin * (block.step + channels * bytesOf(p.type)));
    }

    uint64_t vector(const Parameter& p)
    {
        constexpr int count = 2048;
        Block& block = addBlock(p.name, p.type, count, 1, 1, 0);
        const bool isRange = isdigit(p.detail.back()), small = randomInt(0, 1);
        string values;
        withType(p.type, [&](auto zero) {
            using T = decltype(zero);
            const auto common = isRange ? inRange<T>(p) : T();
            const auto element = [&](int i) {
                if (p.name == "dstOrder") return T(randomInt(0, 2));
                if (isRange) return common;
                if (p.detail == "ascending") return T(i * (small ? 6.5 : 1650));
                if (p.detail == "low" || p.detail == "high")
                    return brightness<T>(p.detail == "low" ? 60 : 190);
                return small ? T(randomInt(0, 9)) : brightness<T>(randomInt(0, 255));
            };
            for (int i = 0; fits && i < count; ++i) {
                reinterpret_cast<T*>(block.begin)[i] = element(i);
                if (i < 4) values += format("%.10g ", double(reinterpret_cast<T*>(block.begin)[i]));
            }
        });
        if (p.detail != "output") note(p.name, "{" + values + "...}");
        return uint64_t(block.begin);
    }

    // Coefficients that turn the picture, often by a right angle, or its four corners when it is turned.
    uint64_t matrix(const Parameter& p)
    {
        const int rows = std::stoi(p.detail), columns = std::stoi(p.more);
        Block& block = addBlock(p.name, "64f", rows * columns, 1, 1, 0);
        double* m = reinterpret_cast<double*>(block.begin);
        const double angle = randomInt(0, 1) ? randomInt(0, 3) * M_PI_2 : randomReal(-0.6, 0.6);
        const double bend = randomInt(0, 2) ? 0 : randomReal(0, 1);
        const double c = std::cos(angle), s = std::sin(angle), right = width - 1, bottom = height - 1;
        const double left = std::min(0., c * right) + std::min(0., -s * bottom);
        const double top = std::min(0., s * right) + std::min(0., c * bottom);
        const double turn[2][3] = {{c, -s, -left}, {s, c, -top}};
        string values;
        for (int i = 0; i < rows * columns; ++i) {
            const int y = i / columns,
                      x = i % columns - (columns == 4); // bilinear ones begin with that of xy
            if (rows == 4)
                m[i] = turn[x][0] * (y % 3 ? right : 0) + turn[x][1] * (y > 1 ? bottom : 0) + turn[x][2] +
                       bend * randomReal(0, 9);
            else
                m[i] = x < 0 || (y == 2 && x < 2) ? bend * 1e-4 : y == 2 ? 1 : turn[y][x];
            values += format(i ? " %.17g" : "%.17g", m[i]);
        }
        note(p.name, "{" + values + "}");
        return uint64_t(m);
    }

    template <class T> static T inRange(const Parameter& p)
    {
        const double low = std::stod(p.detail), high = std::stod(p.more);
        return std::is_floating_point<T>::value ? T(randomReal(low, high))
                                                : T(randomInt(int(low), int(high)));
    }

    Argument scalar(const Parameter& p)
    {
        Argument argument = {Argument::Integer, {}, 0};
        withType(p.type, [&](auto zero) {
            using T = decltype(zero);
            const int parts = p.kind == "pixel" ? std::stoi(p.more) : 1;
            T values[2] = {};
            for (int i = 0; i < parts; ++i) {
                if (p.kind == "pixel")
                    values[i] = brightness<T>(p.detail == "low"    ? 60
                                              : p.detail == "high" ? 190
                                                                   : randomInt(0, 255));
                else if (p.kind == "choice")
                    values[i] = T(choice(p.detail));
                else
                    values[i] = inRange<T>(p);
                if (p.detail != p.more) note(i ? "and" : p.name, format("%.10g", double(values[i])));
            }
            if (std::is_floating_point<T>::value) {
                argument.kind = Argument::Real;
                memcpy(&argument.real, values, std::min(sizeof values, sizeof argument.real));
            } else if (parts == 1) {
                argument.value[0] = uint64_t(int64_t(values[0]));
            } else {
                memcpy(argument.value, values, std::min(sizeof values, sizeof argument.value[0]));
            }
        });
        return argument;
    }

    // One of the constants, now and then with a second one added. Timed calls take them in turns.
    int choice(const string& list) const
    {
        std::vector<int> values;
        std::istringstream items(list);
        for (string item; std::getline(items, item, ',');) values.push_back(std::stoi(item));
        if (timed) return values[number % values.size()];
        const auto any = [&] { return values[randomInt(0, int(values.size()) - 1)]; };
        const int first = any();
        return randomInt(0, 2) ? first : first | any();
    }

    Argument make(const Parameter& p)
    {
        const auto integer = [](uint64_t value) { return Argument{Argument::Integer, {value, 0}, 0}; };
        const auto both = [](int low, int high) { return uint32_t(low) | uint64_t(uint32_t(high)) << 32; };
        if (p.kind == "memory") return {Argument::Memory, {memorySlots.at(p.name), 0}, 0};
        if (p.kind == "allocated") return integer(uint64_t(&allocatedPlan));
        if (p.kind == "step") return integer(steps[p.name]);
        const string key = p.kind + p.name;
        if (known.count(key)) {
            for (Block& block : blocks) block.isResult |= isResult && block.name == p.name;
            return known[key];
        }
        Argument& argument = known[key];
        if (p.kind == "size") {
            addBlock(p.name, "32s", 1, 1, 1, 0);
            argument = integer(uint64_t(blocks.back().begin));
            memorySizes[memorySlots.at(p.name)] = reinterpret_cast<int32_t*>(blocks.back().begin);
        } else if (p.kind == "image") {
            argument = integer(image(p, std::stoi(p.more), p.detail));
        } else if (p.kind == "vector") {
            argument = integer(vector(p));
        } else if (p.kind == "planes" || p.kind == "vectors") {
            uint64_t pointers[4];
            for (uint64_t& pointer : pointers)
                pointer = p.kind == "planes" ? image(p, std::stoi(p.more), p.detail) : vector(p);
            Block& block = addBlock(p.name, "64s", 4, 1, 1, 0);
            memcpy(block.begin, pointers, sizeof pointers);
            argument = integer(uint64_t(block.begin));
        } else if (p.kind == "matrix") {
            argument = integer(matrix(p));
        } else if (p.kind == "extent") {
            const auto [columns, rows] = extent(p.name);
            argument = integer(both(columns, rows));
        } else if (p.kind == "coord") {
            const bool anchor = p.name == "anchor";
            const int x = anchor ? randomInt(0, window[0] - 1) : 0;
            const int y = anchor ? randomInt(0, window[1] - 1) : 0;
            note(p.name, format("%d,%d", x, y));
            argument = integer(both(x, y));
        } else if (p.kind == "region") {
            const auto [columns, rows] = extent(p.detail);
            const bool whole = timed || randomInt(0, 1);
            const int x = whole ? 0 : randomInt(0, columns - 1), y = whole ? 0 : randomInt(0, rows - 1);
            const int w = whole ? columns : randomInt(1, columns - x);
            const int h = whole ? rows : randomInt(1, rows - y);
            note(p.name, format("%dx%d at %d,%d", w, h, x, y));
            argument = {Argument::Pair, {both(x, y), both(w, h)}, 0};
        } else {
            argument = scalar(p);
        }
        return argument;
    }
};

// ---- One call in one build ---------------------------------------------------------------------------------

constexpr int StatusBadStep = -14, StatusStepBelowRow = -37, StatusSizeRefused = -10000;

struct Outcome {
    int status, signal;
    double microseconds; // of the function itself
};

sigjmp_buf beforeCall;

void leaveCall(int signal) { siglongjmp(beforeCall, signal); }

double processorTime()
{
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e6 + double(time.tv_nsec) * 1e-3;
}

// Fills registers and stack as the calling convention of x86-64 Linux wants it.
Outcome run(const Function& function, const Case& c, int build, bool timed = false)
{
    allocatedPlan = 0;
    *runningBuild = build;
    if (const int signal = sigsetjmp(beforeCall, 0)) return {0, signal, 0};
    Outcome outcome = {};
    for (size_t i = 0; i < function.calls.size() && outcome.status >= 0; ++i) {
        uint64_t registers[6] = {};
        double reals[8] = {};
        std::array<uint64_t, 24> stack = {};
        int used = 0, usedReals = 0, pushed = 0;
        for (const Argument& a : c.arguments[i]) {
            uint64_t value = a.value[0];
            if (a.kind == Argument::Memory) {
                const int32_t* reported = c.memorySizes[value];
                const size_t size = reported ? size_t(*reported) : slotBytes;
                if (size > slotBytes) return {StatusSizeRefused, 0, 0};
                if (value == 0 && allocatedPlan)
                    value = allocatedPlan;
                else
                    value = uint64_t(slotBegin(int(value)) + slotBytes - size) & (timed ? ~63ull : ~0ull);
            }
            if (a.kind == Argument::Real) {
                reals[usedReals++] = a.real;
            } else if (used + (a.kind == Argument::Pair) < 6) {
                registers[used++] = value;
                if (a.kind == Argument::Pair) registers[used++] = a.value[1];
            } else {
                stack[pushed++] = value;
                if (a.kind == Argument::Pair) stack[pushed++] = a.value[1];
            }
        }
        const double start = processorTime();
        outcome.status = function.calls[i].function[build](
            registers[0], registers[1], registers[2], registers[3], registers[4], registers[5], reals[0],
            reals[1], reals[2], reals[3], reals[4], reals[5], reals[6], reals[7], stack);
        outcome.microseconds = processorTime() - start;
    }
    if (allocatedPlan) function.release[build](allocatedPlan);
    return outcome;
}

// ---- Findings ----------------------------------------------------------------------------------------------

struct Finding {
    int calls = 0;
    double largest = 0;
    int pixels = 0; // of the smallest example
    string example;

    void add(double size, const Case& c, const string& what)
    {
        ++calls;
        largest = std::max(largest, size);
        if (calls > 1 && c.width * c.height >= pixels) return;
        pixels = c.width * c.height;
        example = c.text + ": " + what;
    }
};

struct Findings {
    Finding results, statuses, outside, crashes, times;
};

// Compares what NEW left in the arena with what OLD had left.
void compareResults(const Case& c, Findings& findings)
{
    double largest = 0;
    string first, outside;
    for (const Block& block : c.blocks) {
        const uint8_t* old = block.in(expected);
        if (!block.isResult || !memcmp(old, block.begin, block.bytes())) continue;
        withType(block.type, [&](auto zero) {
            using T = decltype(zero);
            for (size_t at = 0; at + sizeof(T) <= block.bytes(); at += sizeof(T)) {
                T was, is;
                memcpy(&was, old + at, sizeof(T));
                memcpy(&is, block.begin + at, sizeof(T));
                if (!memcmp(&was, &is, sizeof(T)) || (was != was && is != is)) continue;
                const bool isOutside = at % block.step >= block.rowBytes;
                if (isOutside && !memcmp(&is, block.in(initial) + at, sizeof(T))) continue; // OLD wrote it
                const int y = int(at / block.step) - block.margin;
                const int x = int(at % block.step / sizeof(T)) / block.channels - block.margin;
                const int digits = sizeof(T) < 8 ? 10 : 17;
                string& note = isOutside ? outside : first;
                if (note.empty())
                    note = format("%s at %d,%d was %.*g, is %.*g", block.name.c_str(), x, y, digits,
                                  double(was), digits, double(is));
                const double difference = std::abs(double(is) - double(was));
                largest = std::max(largest, difference == difference ? difference : HUGE_VAL);
            }
        });
    }
    if (!first.empty()) findings.results.add(largest, c, first);
    if (!outside.empty()) findings.outside.add(0, c, outside);
}

void restore(const Case& c, bool onlyInPlace)
{
    for (const Block& block : c.blocks)
        if (!onlyInPlace || block.name.find("srcDst") == 0)
            memcpy(block.begin, block.in(initial), block.bytes());
}

// A case with the smallest margins that OLD is content with.
template <class F> bool withCase(const Function& function, int number, bool timed, F use)
{
    for (const int margin : {0, 1, 2, 3, 4, 6, 8, 16, 32, 64}) {
        const Case c(function, number, margin, timed);
        if (!c.fits) return false;
        for (const Block& block : c.blocks) memcpy(block.in(initial), block.begin, block.bytes());
        const Outcome old = run(function, c, 0, timed);
        if (old.signal || old.status == StatusBadStep || old.status == StatusStepBelowRow) continue;
        use(c, old);
        return old.status >= 0;
    }
    return false;
}

int compareCalls(const Function& function, Findings& findings)
{
    int good = 0; // as many as a second allows, but at least one
    for (int number = 0; number < (good ? 1200 : 400) && good < 300 && processorTime() < (good ? 1e6 : 1e7);
         ++number)
        good += withCase(function, number, false, [&](const Case& c, const Outcome& old) {
            for (const Block& block : c.blocks) memcpy(block.in(expected), block.begin, block.bytes());
            restore(c, false);
            const Outcome now = run(function, c, 1);
            if (now.signal == SIGSEGV || now.signal == SIGBUS)
                findings.outside.add(0, c, "stopped at a protected page");
            else if (now.signal)
                findings.crashes.add(0, c, strsignal(now.signal));
            else if (now.status != old.status)
                findings.statuses.add(0, c, format("returned %d, returns %d", old.status, now.status));
            else
                compareResults(c, findings);
        });
    return good;
}

// The least times of many runs in turns. What seems slower has to seem so again, five times.
void compareTimes(const Function& function, Findings& findings)
{
    constexpr double slower = 1.15;
    for (int number = 0, good = 0; number < 24 && good < 6 && processorTime() < 5e6; ++number)
        good += withCase(function, number, true, [&](const Case& c, const Outcome&) {
            double least[2];
            for (int round = 0; round < 6; ++round) {
                usleep(20000 * round);
                least[0] = least[1] = HUGE_VAL;
                const double start = processorTime();
                for (int turn = 0; turn < 5 || (turn < 60 && processorTime() - start < 15e3); ++turn)
                    for (const int build : {turn & 1, ~turn & 1}) {
                        restore(c, true);
                        const Outcome outcome = run(function, c, build, true);
                        if (outcome.signal || outcome.status < 0) return;
                        least[build] = std::min(least[build], outcome.microseconds);
                    }
                if (least[1] <= slower * least[0] + 0.5) return;
            }
            findings.times.add(least[1] / least[0], c, format("%.4g us, was %.4g us", least[1], least[0]));
        });
}

// ---- All functions, each in a process of its own -----------------------------------------------------------

struct Report {
    char text[4000];
    int calls;
    volatile int build; // whose call runs
};

void examine(const Function& function, bool times, Report& report)
{
    runningBuild = &report.build;
    struct sigaction action = {};
    action.sa_handler = leaveCall;
    action.sa_flags = SA_NODEFER;
    for (const int signal : {SIGSEGV, SIGBUS, SIGFPE, SIGILL, SIGABRT}) sigaction(signal, &action, nullptr);
    Findings findings;
    report.calls = compareCalls(function, findings);
    if (times && report.calls) compareTimes(function, findings);

    string text;
    const auto tell = [&](const Finding& finding, const char* what) {
        if (!finding.calls) return;
        text += function.name + ": " + format(what, finding.largest);
        text += format(" (%d calls)\n    ", finding.calls) + finding.example + "\n";
    };
    tell(findings.outside, "touches memory outside its images");
    tell(findings.crashes, "crashes");
    tell(findings.statuses, "other status");
    tell(findings.results, "other results, by up to %.3g");
    tell(findings.times, "takes up to %.3g times as long");
    snprintf(report.text, sizeof report.text, "%s", text.c_str());
}

// A namespace of its own for each build, so that even the same file is loaded twice.
void* load(const string& path)
{
    const string core = path.substr(0, path.rfind('/')) + "/libtzocore.so.8";
    Lmid_t space = LM_ID_NEWLM;
    if (void* found = dlmopen(space, core.c_str(), RTLD_NOW)) dlinfo(found, RTLD_DI_LMID, &space);
    void* const library = dlmopen(space, path.c_str(), RTLD_NOW);
    if (!library) fprintf(stderr, "%s\n", dlerror()), exit(2);
    return library;
}

std::vector<Function> readTable(std::istream& table, void* const* builds)
{
    std::vector<Function> functions;
    Function f;
    for (size_t calls; table >> f.name >> f.family >> calls;) {
        const auto find = [&](int build, const string& name) { return dlsym(builds[build], name.c_str()); };
        f.isMissing = find(0, f.name) && !find(1, f.name);
        f.isComparable = calls && find(0, f.name) && find(1, f.name);
        f.calls.assign(calls, {});
        for (Call& call : f.calls) {
            size_t parameters;
            table >> call.name >> parameters;
            call.parameters.resize(parameters);
            for (Parameter& p : call.parameters) table >> p.kind >> p.name >> p.type >> p.detail >> p.more;
            const size_t allocates = call.name.find("InitAlloc");
            for (const int build : {0, 1}) {
                call.function[build] = reinterpret_cast<Exported>(find(build, call.name));
                if (allocates == string::npos) continue;
                const string release = string(call.name).replace(allocates, strlen("InitAlloc"), "Free");
                f.release[build] = reinterpret_cast<void (*)(uint64_t)>(find(build, release));
            }
        }
        functions.push_back(f);
    }
    return functions;
}

int main(int count, char** arguments)
{
    void* const builds[2] = {load(arguments[1]), load(arguments[2])};
    const std::vector<Function> functions = readTable(std::cin, builds);
    const bool times = count > 3;
    arena = reserve(true);
    initial = reserve(false);
    expected = reserve(false);
    auto* reports = static_cast<Report*>(mmap(nullptr, (functions.size() + 1) * sizeof(Report),
                                              PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    cpu_set_t processors;
    sched_getaffinity(0, sizeof processors, &processors);
    std::map<pid_t, size_t> running; // the functions that are examined now
    for (size_t next = 0; next < functions.size() || !running.empty();) {
        if (next < functions.size() && running.size() < size_t(CPU_COUNT(&processors))) {
            if (const pid_t child = fork()) {
                running[child] = next++;
                continue;
            }
            const rlimit seconds = {60, 60};
            setrlimit(RLIMIT_CPU, &seconds);
            if (functions[next].isComparable) examine(functions[next], times, reports[next]);
            _exit(0);
        }
        int status;
        const pid_t child = wait(&status);
        const size_t done = running[child];
        running.erase(child);
        const char* const name = functions[done].name.c_str();
        Report& report = reports[done];
        if (WIFSIGNALED(status)) {
            report.calls = 0;
            if (report.build == 1)
                snprintf(report.text, sizeof report.text, "%s: ends the process (%s)\n", name,
                         strsignal(WTERMSIG(status)));
        }
        if (functions[done].isMissing) snprintf(report.text, sizeof report.text, "%s: is missing\n", name);
        fputs(report.text, stdout);
        fflush(stdout);
    }

    size_t compared = 0, found = 0;
    std::map<string, int> left;
    for (size_t i = 0; i < functions.size(); ++i) {
        found += reports[i].text[0] != 0;
        reports[i].calls ? ++compared : ++left[functions[i].family];
    }
    printf("%zu of %zu exports compared, %zu with findings", compared, functions.size(), found);
    const char* separator = "; not compared: ";
    for (const auto& [family, number] : left)
        printf("%s%s %d", separator, family.c_str(), number), separator = ", ";
    puts("");
    return found || !compared;
}
