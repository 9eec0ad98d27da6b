// tzoiDCTFwd, tzoiDCTInv: the two-dimensional DCT-II and DCT-III of images of any size.
#include "tzoi/dct.h"
#include "tzoi/dct8x8.h"

#include "transform/fft/linefft.h"
#include "transform/plan.h"

#include <bit>
#include <cmath>

namespace tzo::transform {
namespace {

// The DCT of lines by Makhoul's algorithm. With its even samples in front and the odd ones behind them,
// backwards, a line has a Fourier transform V that gives the DCT as Re(exp(-pi i k / 2N) * V(k)).
template <class T, class Core> class Dct {
public:
    // Only lays out memory; the tables hold nothing until fill. Half the angles are enough, since
    // values k and N - k share one entry: length 5 takes 3 entries, for k = 0, 1 and 2.
    Dct(std::int64_t length, Arena& tables)
        : fft(length, tables), twiddles(length == 8 ? nullptr : tables.take<ComplexOf<T>>(length / 2 + 1))
    {
    }

    std::int64_t length() const { return fft.length(); }
    std::int64_t capacity() const { return fft.capacity(); }
    std::ptrdiff_t fillBytes() const { return fft.fillBytes(); }
    // Const because it changes the tables, not the pointers to them. `work` is scratch memory of
    // fillBytes() and is not needed afterwards.
    void fill(void* work) const
    {
        fft.fill(work);
        // 1 / sqrt(2N), computed in double and rounded once, together with the root. For N = 8 it
        // is 1/4, the factor in twiddlesOf8.
        const double factor = std::sqrt(0.5 / static_cast<double>(length()));
        for (std::int64_t k = 0; twiddles && k <= length() / 2; ++k) {
            // A 4N-th root has the angle 2 pi k / 4N = pi k / 2N. Its imaginary part is the
            // negative sine, hence the minus when it is stored.
            const auto root = rootOfUnity(k, 4 * length());
            twiddles[k] = {static_cast<T>(root.re * factor), static_cast<T>(-root.im * factor)};
        }
    }

    // Like Fft::run, for two real lines as the parts of one.
    template <bool isInverse, class V> ComplexOf<V>* run(ComplexOf<V>* a, ComplexOf<V>* b) const
    {
        // Both buffers are overwritten, and the result may be in either: callers must go on with
        // the returned pointer.
        if constexpr (isInverse)
            return inverse(a, b);
        else
            return forward(a, b);
    }

private:
    template <class Values> TZO_KERNEL Values* forward(Values* a, Values* b) const
    {
        const std::int64_t n = length();
        // For n = 5 the order becomes a0, a2, a4, a3, a1. The target must be another buffer, as
        // samples would otherwise be overwritten before they are read.
        for (std::int64_t i = 0; i < n; ++i) b[i % 2 ? n - 1 - i / 2 : i / 2] = a[i];
        // The samples are now in b, so the buffers change roles and a becomes the scratch.
        Values* const x = fft.run(b, a);
        // Separates the spectra P and Q of the two real lines in x = P + iQ. As P(N - k) is the
        // conjugate of P(k), the sum gives twice the real parts of P and Q, and timesI(y - x)
        // twice their imaginary parts. The rotation then yields coefficients k and N - k of both
        // lines at once.
        applyTwiddles(
            x, [](Values x, Values y) { return std::pair{x + y, timesI(y - x)}; },
            [](Values x, Values y) { return std::pair{x, y}; });
        return x;
    }
    // With swapped parts on both sides.
    template <class Values> TZO_KERNEL Values* inverse(Values* a, Values* b) const
    {
        const std::int64_t n = length();
        // The way back: the rotation gives real and imaginary parts, and the second function joins
        // them to values k and N - k of the spectrum. Its signs hold for swapped parts, with which
        // a forward Fourier transform acts as an inverse one. Nothing is doubled here as it is in
        // forward, so the factors of both ways multiply to 2 / 2N = 1 / N, which an unscaled
        // transform there and back needs.
        applyTwiddles(
            a, [](Values x, Values y) { return std::pair{x, y}; },
            [](Values x, Values y) { return std::pair{x - timesI(y), x + timesI(y)}; });
        const Values* const x = fft.run(a, b);
        // The reordering cannot be done in place, so it goes to whichever buffer the transform
        // left free.
        Values* const result = x == a ? b : a;
        // Reads with the index that forward writes with: for n = 5 it takes x0, x4, x1, x3, x2.
        for (std::int64_t i = 0; i < n; ++i) result[i] = x[i % 2 ? n - 1 - i / 2 : i / 2];
        return result;
    }

    // Multiplies each pair of values k and N - k by (cos, sin; sin, -cos) of pi k / 2N, which is its own
    // inverse.
    template <class Values, class Before, class After>
    void applyTwiddles(Values* x, Before before, After after) const
    {
        // cos(pi k / 16) / 4, sin(pi k / 16) / 4: so a plan for 8 x 8 pixels needs no tables.
        static constexpr ComplexOf<T> twiddlesOf8[] = {{0.25F, 0},
                                                       {0.245196320F, 0.0487725805F},
                                                       {0.230969883F, 0.0956708581F},
                                                       {0.207867403F, 0.138892558F},
                                                       {0.176776695F, 0.176776695F}};
        const std::int64_t n = length();
        // For length 8 the member is null, so the constant table has to be chosen before any entry
        // is read.
        const ComplexOf<T>* const twiddles = n == 8 ? twiddlesOf8 : this->twiddles;
        const T first = static_cast<T>(1 / std::sqrt(static_cast<double>(n)));
        // Value 0 has no partner, as N - 0 lies past the end, and its factor is 1 / sqrt(N): eight
        // ones give 8 / sqrt(8), about 2.83. For length 1 this is all that happens, with factor 1.
        x[0] = {x[0].re * first, x[0].im * first};
        // For even N the last step pairs the middle value with itself. There cosine and sine are
        // equal, so both results agree but for rounding, and `low`, stored last, is the one that
        // stays.
        for (std::int64_t k = 1; 2 * k <= n; ++k) {
            const auto [c, s] = twiddles[k];
            // a and b are copies, so both values are read before either place is overwritten.
            const auto [a, b] = before(x[k], x[n - k]);
            const auto [low, high] = after(Values{a.re * c + b.re * s, a.im * c + b.im * s},
                                           Values{a.re * s - b.re * c, a.im * s - b.im * c});
            x[n - k] = high;
            x[k] = low;
        }
    }

    // Declared before twiddles, so it takes its tables from the arena first. Counting and laying
    // out run the same constructor and thus agree on the offsets.
    Fft<T, Core> fft;
    ComplexOf<T>* twiddles; // (cos, sin)(pi k / 2N) / sqrt(2N)
};

using DctLines = LineTransform<Tzo32f, Dct>;

struct Dct2D {
    TzoExtent size;
    DctLines rows, columns; // with the same tables where the lengths are the same

    // Each DctLines gets the length of its lines, then their number. For a square, copying `rows`
    // takes nothing more from the arena; so `rows` must be declared, and thus built, before
    // `columns`.
    Dct2D(TzoExtent size, Arena& tables)
        : size(size),
          rows(size.width, size.height, tables),
          columns(size.height == size.width ? rows : DctLines(size.height, size.width, tables))
    {
    }
    void fill(void* work) const
    {
        rows.fill(work);
        // With equal lengths the tables are shared, and rows.fill has already written them.
        if (size.height != size.width) columns.fill(work);
    }
    // The two fills run one after the other in the same scratch memory, so the larger need is
    // enough.
    std::ptrdiff_t fillBytes() const { return std::max(rows.fillBytes(), columns.fillBytes()); }
    std::ptrdiff_t workBytes() const
    {
        // Again the larger need and not the sum: the column pass starts when the row pass is done,
        // and nothing in the work memory has to survive between them.
        return std::max(rows.workBytes(2), columns.workBytes(Buffers<Tzo32f>::blocks(size.width) + 1));
    }
};

// ---- Plans

// The longest supported lengths, a contract.
TzoResultCode checkLength(int length)
{
    const bool isPower = std::has_single_bit(unsigned(length));
    // The limit itself is excluded: the longest power of 2 is 2^27, while other lengths end at
    // 2^25 - 1. So 2^26 passes and 2^25 + 1 does not. Zero and negative lengths pass too, which is
    // why callers combine this with checkSize.
    return length >= (isPower ? 1 << 28 : 1 << 25) ? StatusBadSize : StatusOk;
}
// 8 x 8 pixels, the only size whose plan needs no init buffer.
bool isBlock(TzoExtent size) { return size.width == 8 && size.height == 8; }

TzoResultCode getSize(TzoExtent size, int* planSize, int* initBufferSize, int* bufferSize)
{
    if (auto status = firstError(checkPointers(planSize, initBufferSize, bufferSize), checkSize(size),
                                 checkLength(size.width), checkLength(size.height)))
        return status;
    // One answer serves both directions, since inverse works with the tables of forward.
    return reportSizes<Dct2D>(size, !isBlock(size), planSize, initBufferSize, bufferSize, StatusBadSize);
}

TzoResultCode init(PlanKind kind, Tzo8u* planMemory, TzoExtent size, Tzo8u* initBuffer)
{
    // For 8 x 8 pixels initBuffer may be null, because that plan has no tables to compute.
    if (auto status = firstError(checkPointers(planMemory), checkSize(size),
                                 isBlock(size) ? StatusOk : checkPointers(initBuffer),
                                 checkLength(size.width), checkLength(size.height)))
        return status;
    // The scaling flag is left at zero: the DCT offers no choice, as its factors are part of the
    // twiddles.
    return initPlan<Dct2D>(planMemory, {kind, TzoScalingFlag{}, size}, initBuffer, StatusBadSize);
}

TzoResultCode initAlloc(PlanKind kind, TzoDCTPlan2D** plan, TzoExtent size)
{
    if (auto status = firstError(checkPointers(plan), checkSize(size), checkLength(size.width),
                                 checkLength(size.height)))
        return status;
    // Unlike init, this has no memory from the caller. The plan is given back through the function
    // that TZO_DCT_FREE defines.
    return allocatePlan<Dct2D>(plan, {kind, TzoScalingFlag{}, size});
}

// ---- Images

// Rows or columns: the bytes from a line to the next, and from a pixel of a line to the next.
template <class T> struct Strided {
    // A byte pointer, because both steps count bytes. Rows and columns differ just in which step
    // is which: with three channels of 32 bits, pixelStep is 12 along a row, and lineStep is 12
    // for columns.
    Byte<T>* first;
    std::ptrdiff_t lineStep, pixelStep;

    // Lines i and i + 1, if that exists.
    LineOf<Byte<T>> pair(std::ptrdiff_t i, std::ptrdiff_t count, int channel) const
    {
        Byte<T>* const re = first + i * lineStep + channel * std::ptrdiff_t{sizeof(T)};
        // With an odd count the last line has no partner: for count 5 and i = 4 the second pointer
        // is null.
        return {re, i + 1 < count ? re + lineStep : nullptr, pixelStep};
    }
};

template <bool inverse>
void transformSingly(const DctLines& lines, Strided<const Tzo32f> src, Strided<Tzo32f> dst, int count,
                     int channels, void* work)
{
    // Callers have to test `single` first; it is dereferenced here without a check.
    const auto& cosine = *lines.single;
    const SingleBuffers<Tzo32f> x(work, cosine.capacity());
    // Two real lines travel as the real and imaginary part of one complex line, so five lines take
    // three transforms per channel.
    for (int i = 0; i < count; i += 2)
        for (int c = 0; c < channels; ++c) {
            // The whole pair is in the buffer before anything is stored, so src and dst may be the
            // same image, as they are in the column pass after a row pass.
            loadLine<inverse>(src.pair(i, count, c), cosine.length(), x.a);
            // Stores from the pointer that run returns, be it x.a or x.b. The factor is 1 because
            // the twiddles already hold the scaling.
            storeLine<inverse>(dst.pair(i, count, c), cosine.length(), cosine.run<inverse>(x.a, x.b), 1.0F);
        }
}

template <class L, bool inverse>
void transformRows(const Dct2D& transform, Image<const Tzo32f> src, Image<Tzo32f> dst, void* work)
{
    // Counts all channels of the layout, also those that are not transformed: this is the distance
    // between pixels, while L::used says how many channels to process.
    constexpr std::ptrdiff_t pixel = L::channels * sizeof(Tzo32f);
    const DctLines& rows = transform.rows;
    const auto [width, height] = transform.size;
    if (rows.single)
        return transformSingly<inverse>(rows, {src.bytes(0), src.step, pixel},
                                        {dst.bytes(0), dst.step, pixel}, height, L::used, work);
    // Without `single` the batched form is used, where each lane of a register carries an
    // independent transform.
    rowPass<L, inverse, Tzo32f>(src, dst, width, {0, height},
                                {static_cast<Complex<Tzo32f>*>(work), rows.batched->capacity()},
                                [&](auto* a, auto* b) { return rows.batched->run<inverse>(a, b); });
}

template <class L, bool inverse>
void transformColumns(const Dct2D& transform, Image<const Tzo32f> src, Image<Tzo32f> dst, void* work)
{
    constexpr std::ptrdiff_t pixel = L::channels * sizeof(Tzo32f);
    const DctLines& columns = transform.columns;
    const auto [width, height] = transform.size;
    // The same as for rows with the two steps exchanged: the next line is one pixel further, the
    // next pixel of a line one row further.
    if (columns.single)
        return transformSingly<inverse>(columns, {src.bytes(0), pixel, src.step},
                                        {dst.bytes(0), pixel, dst.step}, width, L::used, work);
    columnPass<L, inverse, false, Tzo32f>(
        src, dst, width, height, {0, height}, 1,
        {static_cast<Complex<Tzo32f>*>(work), columns.batched->capacity()},
        [&](auto* a, auto* b, auto*) { return columns.batched->run<inverse>(a, b); });
}

// An image of 8 x 8 pixels is a block for each channel.
template <class L, bool inverse> void transformBlock(Image<const Tzo32f> src, Image<Tzo32f> dst)
{
    // Channels beyond L::used are neither read nor written, so dst keeps what it had there.
    for (int c = 0; c < L::used; ++c) {
        Tzo32f block[64];
        // Gathers one channel into 64 adjacent values, row by row. With three channels and c = 2,
        // i = 13 is row 1, column 5, so index 5 * 3 + 2 = 17. As the block is complete before the
        // first store, the image may be its own destination.
        for (int i = 0; i < 64; ++i) block[i] = src.row(i / 8)[i % 8 * L::channels + c];
        inverse ? tzoiDCT8x8Inv_32f_C1I(block) : tzoiDCT8x8Fwd_32f_C1I(block);
        for (int i = 0; i < 64; ++i) dst.row(i / 8)[i % 8 * L::channels + c] = block[i];
    }
}

template <class L, PlanKind kind>
TzoResultCode transformImage(Image<const Tzo32f> src, Image<Tzo32f> dst, const void* plan, void* buffer)
{
    constexpr bool inverse = kind == PlanKind::inverseDCT;
    // The caller's memory need not be aligned, so the record starts at the first aligned address
    // in it. withPlan below gets the original pointer.
    const Plan* const record = alignedUp<const Plan>(plan);
    // Must come before record->size is read.
    if (auto status = checkTransform(record, kind, src, dst)) return status;
    // Returns before `buffer` is looked at, so this size needs no work memory.
    if (isBlock(record->size)) {
        transformBlock<L, inverse>(src, dst);
        return StatusOk;
    }
    const auto run = [&](const Plan& plan, const Dct2D& dct, std::byte* work) {
        // A single long row or column needs one pass: the DCT of length 1 is the identity.
        if (plan.size.height == 1 && dct.rows.single) return transformRows<L, inverse>(dct, src, dst, work);
        if (plan.size.width == 1 && dct.columns.single)
            return transformColumns<L, inverse>(dct, src, dst, work);
        transformRows<L, inverse>(dct, src, dst, work);
        // Reads from dst, not src, because the rows' results are there. Exchanging the two calls
        // without exchanging their sources would lose the first pass.
        transformColumns<L, inverse>(dct, {dst.pixels, dst.step}, dst, work);
    };
    return withPlan<Dct2D>(plan, kind, src, dst, buffer, run);
}

// Constants, since TZO_DCT_R passes the direction on as a template argument.
constexpr PlanKind Fwd = PlanKind::forwardDCT, Inv = PlanKind::inverseDCT;

} // namespace
} // namespace tzo::transform

using namespace tzo;
using namespace tzo::transform;

// The direction does not enter the call, as the sizes are the same for both.
#define TZO_DCT_GETSIZE(name, direction)                                                                     \
    TzoResultCode TZO_CALL name(TzoExtent roiSize, int* planSize, int* initBufferSize, int* bufferSize)      \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return getSize(roiSize, planSize, initBufferSize, bufferSize);                                       \
    }
// The two functions that compute tables hold a PlanGuard, where the others that calculate or
// report hold an ExceptionGuard.
#define TZO_DCT_INIT(name, direction)                                                                        \
    TzoResultCode TZO_CALL name(Tzo8u* planMemory, TzoExtent roiSize, Tzo8u* initBuffer)                     \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return init(direction, planMemory, roiSize, initBuffer);                                             \
    }
// The accuracy hint has no name because it has no effect on the plan.
#define TZO_DCT_INITALLOC(name, direction)                                                                   \
    TzoResultCode TZO_CALL name(TzoDCTPlan2D** plan, TzoExtent roiSize, TzoAccuracyHint)                     \
    {                                                                                                        \
        const PlanGuard nearest;                                                                             \
        return initAlloc(direction, plan, roiSize);                                                          \
    }
#define TZO_DCT_GETBUFSIZE(name, direction)                                                                  \
    TzoResultCode TZO_CALL name(const TzoDCTPlan2D* plan, int* size)                                         \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return reportWorkSize<Dct2D>(plan, direction, size, StatusBadSize);                                  \
    }
#define TZO_DCT_FREE(name, direction)                                                                        \
    TzoResultCode TZO_CALL name(TzoDCTPlan2D* plan) { return releasePlan(plan, direction); }
// The direction is fixed at compile time, and transformImage also hands it to checkTransform
// together with the plan.
#define TZO_DCT_R(name, direction, layout)                                                                   \
    TzoResultCode TZO_CALL name(const Tzo32f* src, int srcStep, Tzo32f* dst, int dstStep,                    \
                                const TzoDCTPlan2D* plan, Tzo8u* buffer)                                     \
    {                                                                                                        \
        const ExceptionGuard masked;                                                                         \
        return transformImage<layout, direction>({src, srcStep}, {dst, dstStep}, plan, buffer);              \
    }
#include "transform/dct.inc"
