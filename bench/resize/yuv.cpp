/*
 * Times resizing of 4:2:0 and 4:2:2 images beside a grey image of the same byte count, resized by
 * the same method. The grey object owns the pictures, plan and buffer; the colour resize borrows
 * its pictures, reading the same bytes in another layout, so both sides touch the same memory. A
 * derived type for each method supplies the init function and the grey resize. Macros paste the
 * method's name into both the type and the mode, which keeps the two sides matched.
 */
#include "bench.h"

using namespace tzo::bench;

namespace {

using Buffer = std::vector<Tzo8u>;
using Init = TzoResultCode (*)(TzoExtent, TzoExtent, TzoResizePlan*, Tzo8u*);

// The yardstick: a grey image with as many bytes, resized by the same method.
class Plain {
public:
    // Runs the whole setup: sizes, plan memory, init, then the buffer size, which is read from the
    // finished plan. The working memory is local, since it serves the init call alone.
    Plain(TzoExtent srcSize, TzoExtent dstSize, TzoInterpMode interpolation, Init init)
        : src(srcSize, 1), dst(dstSize, 1)
    {
        Tzo32s planBytes = 0, workBytes = 0, bufferBytes = 0;
        tzoiResizeGetSize_8u(srcSize, dstSize, interpolation, 0, &planBytes, &workBytes);
        memory.resize(planBytes);
        Buffer work(workBytes);
        // Points into the vector, which must not be resized afterwards. A copy of the object would
        // still point into the memory of the first.
        plan = reinterpret_cast<TzoResizePlan*>(memory.data());
        init(srcSize, dstSize, plan, work.data());
        tzoiResizeGetBufferSize_8u(plan, dstSize, 1, &bufferBytes);
        buffer.resize(bufferBytes);
    }
    template <class Call> void compareWith(benchmark::State& state, Call call)
    {
        // The yardstick is the object's own resize, reached through the virtual call, so the
        // derived type decides the method.
        compare(state, src.bytes + dst.bytes, "x plain", call, [&] { (*this)(); });
    }
    virtual void operator()() = 0;

    Picture<Tzo8u> src, dst;

protected:
    Buffer memory, buffer;
    TzoResizePlan* plan;
};
struct PlainLanczos : Plain {
    // The parameters are extents and hide the pictures of the same names, which the call operator
    // below uses.
    PlainLanczos(TzoExtent src, TzoExtent dst)
        : Plain(src, dst, TzoInterpLanczos,
                [](TzoExtent from, TzoExtent to, TzoResizePlan* plan, Tzo8u* work) {
                    return tzoiResizeLanczosInit_8u(from, to, 3, plan, work);
                })
    {
    }
    void operator()() override
    {
        tzoiResizeLanczos_8u_C1R(src, src.step, dst, dst.step, {0, 0}, dst.size, TzoBorderReplicate, nullptr,
                                 plan, buffer.data());
    }
};
// This init function takes no working memory, so the lambda accepts the pointer and ignores it to
// fit the common signature.
struct PlainSuper : Plain {
    PlainSuper(TzoExtent src, TzoExtent dst)
        : Plain(src, dst, TzoInterpSuper, [](TzoExtent from, TzoExtent to, TzoResizePlan* plan, Tzo8u*) {
              return tzoiResizeSuperInit_8u(from, to, plan);
          })
    {
    }
    void operator()() override
    {
        tzoiResizeSuper_8u_C1R(src, src.step, dst, dst.step, {0, 0}, dst.size, plan, buffer.data());
    }
};
struct PlainLinear : Plain {
    PlainLinear(TzoExtent src, TzoExtent dst)
        : Plain(src, dst, TzoInterpLinear, [](TzoExtent from, TzoExtent to, TzoResizePlan* plan, Tzo8u*) {
              return tzoiResizeLinearInit_8u(from, to, plan);
          })
    {
    }
    void operator()() override
    {
        tzoiResizeLinear_8u_C1R(src, src.step, dst, dst.step, {0, 0}, dst.size, TzoBorderReplicate, nullptr,
                                plan, buffer.data());
    }
};

// Rounds down after multiplying: 75 percent of 1001 is 750.
TzoExtent scaled(TzoExtent size, int percent)
{
    return {size.width * percent / 100, size.height * percent / 100};
}
// Adds half as many rows for the chroma: 640 x 480 becomes 640 x 720, with 480 rows of luma and
// 240 of chroma at full row width.
TzoExtent withChroma(TzoExtent size) { return {size.width, size.height * 3 / 2}; }

// 4:2:0 in one call: a plane of luma, and below it the chroma.
template <class Yardstick>
void resize420(benchmark::State& state, TzoExtent size, int percent, TzoInterpMode interpolation)
{
    const TzoExtent dstSize = scaled(size, percent);
    // Scales first and adds the chroma second, so that the grey destination has room for exactly
    // the luma rows used below plus their chroma.
    Yardstick plain(withChroma(size), withChroma(dstSize));
    Tzo32s bytes = 0;
    tzoiResizeYUV420GetBufSize(size, dstSize, interpolation, &bytes);
    Buffer buffer(bytes);
    const Picture<Tzo8u>&src = plain.src, &dst = plain.dst;
    plain.compareWith(state, [&] {
        // The chroma starts right after the last luma row and keeps the same step. The offset in
        // bytes works on the pointer directly because samples are one byte.
        tzoiResizeYUV420_8u_P2R(src, src.step, src + src.step * size.height, src.step, size, dst, dst.step,
                                dst + dst.step * dstSize.height, dst.step, dstSize, interpolation,
                                buffer.data());
    });
}

// 4:2:2 by factors, and of a region in one call.
template <class Yardstick>
void resize422(benchmark::State& state, TzoExtent size, int percent, TzoInterpMode interpolation)
{
    const TzoExtent dstSize = scaled(size, percent);
    // Each pixel takes two bytes, its luma and one of the two chroma samples, so the grey image is
    // twice as wide: 640 pixels make 1280 bytes a row. The region below stays in pixels.
    Yardstick plain({2 * size.width, size.height}, {2 * dstSize.width, dstSize.height});
    const Picture<Tzo8u>&src = plain.src, &dst = plain.dst;
    const TzoRegion all{0, 0, size.width, size.height};
    // Lanczos goes through the call that takes a buffer, sized from the region and the
    // destination. The buffer lives in this block, so the measurement has to run inside it.
    if (interpolation == TzoInterpLanczos) {
        Tzo32s bytes = 0;
        tzoiResizeYCbCr422GetBufSize(all, dstSize, interpolation, &bytes);
        Buffer buffer(bytes);
        plain.compareWith(state, [&] {
            tzoiResizeYCbCr422_8u_C2R(src, size, src.step, all, dst, dst.step, dstSize, interpolation,
                                      buffer.data());
        });
    } else
        plain.compareWith(state, [&] {
            // The other methods use the call with factors, which takes no buffer.
            tzoiResizeYUV422_8u_C2R(src, size, src.step, all, dst, dst.step, dstSize, percent / 100.0,
                                    percent / 100.0, interpolation);
        });
}

} // namespace

// The capitalised name selects both the grey type and the mode; the lower-case one appears only in
// the benchmark's name.
#define TZO_BENCH_YUV(name, resize, percent, method, Method)                                                 \
    TZO_BENCH(name##_##method##_to_##percent##_percent)                                                      \
    {                                                                                                        \
        resize<Plain##Method>(state, size, percent, TzoInterp##Method);                                      \
    }
TZO_BENCH_YUV(tzoiResizeYUV420_8u_P2R, resize420, 200, lanczos, Lanczos)
TZO_BENCH_YUV(tzoiResizeYUV420_8u_P2R, resize420, 60, lanczos, Lanczos)
TZO_BENCH_YUV(tzoiResizeYUV420_8u_P2R, resize420, 50, super, Super)
TZO_BENCH_YUV(tzoiResizeYUV420_8u_P2R, resize420, 75, super, Super)
TZO_BENCH_YUV(tzoiResizeYCbCr422_8u_C2R, resize422, 200, lanczos, Lanczos)
TZO_BENCH_YUV(tzoiResizeYUV422_8u_C2R, resize422, 200, linear, Linear)
TZO_BENCH_YUV(tzoiResizeYUV422_8u_C2R, resize422, 60, linear, Linear)
TZO_BENCH_YUV(tzoiResizeYUV422_8u_C2R, resize422, 44, linear, Linear)
TZO_BENCH_YUV(tzoiResizeYUV422_8u_C2R, resize422, 75, super, Super)
