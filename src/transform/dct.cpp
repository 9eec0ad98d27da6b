// tzoiDCTFwd, tzoiDCTInv: cosine transforms of images of any size.
#include "tzoi/blocks.h"
#include "tzoi/transform.h"

#include "transform/passes.h"
#include "transform/plan.h"

#include <bit>
#include <cmath>
#include <numbers>

namespace tzo {
namespace {

// Cosine transforms of lines. With its even values in front and the odd ones behind them, backwards, a line
// has a Fourier transform V that gives the cosine transform as Re(exp(-pi i k / 2N) * V(k)).
class Cosine {
public:
    Cosine(std::int64_t length, Arena& tables)
        : fft(length, tables), turns(length == 8 ? nullptr : tables.take<Parts<Tzo32f>>(length / 2 + 1))
    {
    }

    std::int64_t length() const { return fft.length(); }
    std::int64_t room() const { return fft.room(); }
    std::ptrdiff_t fillBytes() const { return fft.fillBytes(); }
    void fill(void* work) const
    {
        fft.fill(work);
        const double factor = std::sqrt(0.5 / static_cast<double>(length()));
        for (std::int64_t k = 0; turns && k <= length() / 2; ++k) {
            const auto root = rootOfUnity(k, 4 * length());
            turns[k] = {static_cast<Tzo32f>(root.re * factor), static_cast<Tzo32f>(-root.im * factor)};
        }
    }

    using Values = Complex<Tzo32f>;
    TZO_KERNEL Values* forward(Values* a, Values* b) const
    {
        const std::int64_t n = length();
        for (std::int64_t i = 0; i < n; ++i) b[i % 2 ? n - 1 - i / 2 : i / 2] = a[i];
        Values* const x = fft.run(b, a);
        turn(
            x,
            [](Values x, Values y) {
                return std::pair{x + y, timesI(y - x)};
            },
            [](Values x, Values y) {
                return std::pair{x, y};
            });
        return x;
    }
    // With exchanged parts on both sides.
    TZO_KERNEL Values* inverse(Values* a, Values* b) const
    {
        const std::int64_t n = length();
        turn(
            a,
            [](Values x, Values y) {
                return std::pair{x, y};
            },
            [](Values x, Values y) {
                return std::pair{x - timesI(y), x + timesI(y)};
            });
        const Values* const x = fft.run(a, b);
        Values* const result = x == a ? b : a;
        for (std::int64_t i = 0; i < n; ++i) result[i] = x[i % 2 ? n - 1 - i / 2 : i / 2];
        return result;
    }

private:
    // Turns values k and N - k into each other by the angle pi k / 2N, which is its own inverse.
    template <class Before, class After> void turn(Values* x, Before before, After after) const
    {
        // cos(pi k / 16) / 4, sin(pi k / 16) / 4: so a plan for 8 x 8 pixels needs no tables.
        static constexpr Parts<Tzo32f> turnsOf8[] = {{0.25F, 0},
                                                     {0.245196320F, 0.0487725805F},
                                                     {0.230969883F, 0.0956708581F},
                                                     {0.207867403F, 0.138892558F},
                                                     {0.176776695F, 0.176776695F}};
        const std::int64_t n = length();
        const Parts<Tzo32f>* const turns = n == 8 ? turnsOf8 : this->turns;
        const Tzo32f first = turns[0].re * std::numbers::sqrt2_v<Tzo32f>;
        x[0] = {x[0].re * first, x[0].im * first};
        for (std::int64_t k = 1; 2 * k <= n; ++k) {
            const auto [c, s] = turns[k];
            const auto [a, b] = before(x[k], x[n - k]);
            const auto [low, high] = after(Values{a.re * c + b.re * s, a.im * c + b.im * s},
                                           Values{a.re * s - b.re * c, a.im * s - b.im * c});
            x[n - k] = high;
            x[k] = low;
        }
    }

    Fft<Tzo32f> fft;
    Parts<Tzo32f>* turns; // (cos, sin)(pi k / 2N) / sqrt(2N)
};

struct CosineTransform {
    Cosine rows, columns; // with the same tables where the lengths are the same

    CosineTransform(TzoExtent size, Arena& tables)
        : rows(size.width, tables), columns(size.height == size.width ? rows : Cosine(size.height, tables))
    {
    }
    void fill(void* work) const
    {
        rows.fill(work);
        if (columns.length() != rows.length()) columns.fill(work);
    }
    std::ptrdiff_t fillBytes() const { return std::max(rows.fillBytes(), columns.fillBytes()); }
    std::ptrdiff_t workBytes() const
    {
        return Buffers<Tzo32f>::bytes(rows.length(), rows.room(), columns.room());
    }
};

// ---- Plans

TzoResultCode badLength(int length)
{
    const bool isPower = std::has_single_bit(unsigned(length));
    return length >= (isPower ? 1 << 28 : 1 << 25) ? StatusBadSize : StatusOk;
}
// 8 x 8 pixels, the only size whose plan needs no init buffer.
bool isBlock(TzoExtent size) { return size.width == 8 && size.height == 8; }

TzoResultCode getSize(TzoExtent size, int* planSize, int* initBufferSize, int* bufferSize)
{
    if (auto status = firstOf(null(planSize, initBufferSize, bufferSize), badSize(size),
                              badLength(size.width), badLength(size.height)))
        return status;
    return reportSizes<CosineTransform>(size, !isBlock(size), planSize, initBufferSize, bufferSize,
                                        StatusBadSize);
}

TzoResultCode init(PlanKind kind, Tzo8u* planMemory, TzoExtent size, Tzo8u* initBuffer)
{
    if (auto status = firstOf(null(planMemory), badSize(size), isBlock(size) ? StatusOk : null(initBuffer),
                              badLength(size.width), badLength(size.height)))
        return status;
    build<CosineTransform>(alignedUp<Plan>(planMemory), {kind, TzoScalingFlag{}, size},
                           alignedUp<std::byte>(initBuffer));
    return StatusOk;
}

TzoResultCode initAlloc(PlanKind kind, TzoDCTPlan2D** plan, TzoExtent size)
{
    if (auto status = firstOf(null(plan), badSize(size), badLength(size.width), badLength(size.height)))
        return status;
    return allocatePlan<CosineTransform>(plan, {kind, TzoScalingFlag{}, size});
}

// ---- Images

template <bool inverse> Complex<Tzo32f>* run(const Cosine& lines, Complex<Tzo32f>* a, Complex<Tzo32f>* b)
{
    return inverse ? lines.inverse(a, b) : lines.forward(a, b);
}

// An image of 8 x 8 pixels is a block for each channel.
template <class L, bool inverse> void transformBlock(Image<const Tzo32f> src, Image<Tzo32f> dst)
{
    for (int c = 0; c < L::used; ++c) {
        Tzo32f block[64];
        for (int i = 0; i < 64; ++i) block[i] = src.row(i / 8)[i % 8 * L::stride + c];
        inverse ? tzoiDCT8x8Inv_32f_C1I(block) : tzoiDCT8x8Fwd_32f_C1I(block);
        for (int i = 0; i < 64; ++i) dst.row(i / 8)[i % 8 * L::stride + c] = block[i];
    }
}

template <class L, PlanKind kind>
TzoResultCode transform(Image<const Tzo32f> src, Image<Tzo32f> dst, const void* plan, void* buffer)
{
    constexpr bool inverse = kind == PlanKind::inverseDCT;
    const Plan* const record = alignedUp<const Plan>(plan);
    if (auto status = checkTransform(record, kind, src, dst)) return status;
    if (isBlock(record->size)) {
        transformBlock<L, inverse>(src, dst);
        return StatusOk;
    }
    return withPlan<CosineTransform>(
        plan, kind, src, dst, buffer,
        [&](const Plan& plan, const CosineTransform& transform, std::byte* memory) {
            auto* const work = reinterpret_cast<Complex<Tzo32f>*>(memory);
            const auto& [rows, columns] = transform;
            const auto [width, height] = plan.size;
            rowPass<L, inverse, Tzo32f>(src, dst, width, {0, height}, {work, rows.room()},
                                        [&](auto* a, auto* b) { return run<inverse>(rows, a, b); });
            columnPass<L, inverse, false, Tzo32f>(
                {dst.pixels, dst.step}, dst, width, height, {0, height}, 1, {work, columns.room()},
                [&](auto* a, auto* b, auto*) { return run<inverse>(columns, a, b); });
        });
}

constexpr PlanKind Fwd = PlanKind::forwardDCT, Inv = PlanKind::inverseDCT;

} // namespace
} // namespace tzo

#define TZO_DCT_GETSIZE(name, direction)                                                                     \
    TzoResultCode TZO_CALL name(TzoExtent roiSize, int* planSize, int* initBufferSize, int* bufferSize)      \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::getSize(roiSize, planSize, initBufferSize, bufferSize);                                  \
    }
#define TZO_DCT_INIT(name, direction)                                                                        \
    TzoResultCode TZO_CALL name(Tzo8u* planMemory, TzoExtent roiSize, Tzo8u* initBuffer)                     \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::init(tzo::direction, planMemory, roiSize, initBuffer);                                   \
    }
#define TZO_DCT_INITALLOC(name, direction)                                                                   \
    TzoResultCode TZO_CALL name(TzoDCTPlan2D** plan, TzoExtent roiSize, TzoAccuracyHint)                     \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::initAlloc(tzo::direction, plan, roiSize);                                                \
    }
#define TZO_DCT_GETBUFSIZE(name, direction)                                                                  \
    TzoResultCode TZO_CALL name(const TzoDCTPlan2D* plan, int* size)                                         \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::reportWorkSize<tzo::CosineTransform>(plan, tzo::direction, size, StatusBadSize);         \
    }
#define TZO_DCT_FREE(name, direction)                                                                        \
    TzoResultCode TZO_CALL name(TzoDCTPlan2D* plan) { return tzo::releasePlan(plan, tzo::direction); }
#define TZO_DCT_R(name, direction, layout)                                                                   \
    TzoResultCode TZO_CALL name(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,                    \
                                const TzoDCTPlan2D* plan, Tzo8u* buffer)                                     \
    {                                                                                                        \
        const tzo::ExceptionGuard masked;                                                                    \
        return tzo::transform<tzo::layout, tzo::direction>({src, srcStep}, {dst, dstStep}, plan, buffer);    \
    }
#include "tzoi/dct.inc"
