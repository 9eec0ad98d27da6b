// Convolutions by way of spectra, tile by tile:
//
//     const Spectral<Tzo32f> convolution(size, kernel, true, memory); // without memory it only tells bytes()
//     convolution.run([&](int y, Tzo32f* to) { /* row y of the kernel */ },
//                     [&](int x, int y, int count, Tzo32f* to) { /* pixels from there on, zeros outside */ },
//                     [&](int x, int y, int count, const Tzo32f* sums) { /* use them */ });
//
// A kernel that is read backwards correlates. Integers of up to 16 bits want double precision: their sums are then
// exact when they are rounded.
#pragma once

#include "transform/realfft2d.h"

namespace tzo {

template <class T> class Spectral {
public:
    // `size` is that of the result. A full result holds every sum that is not empty; for others, the image has all
    // pixels that the kernel reaches.
    Spectral(TzoExtent size, TzoExtent kernel, bool isFull, void* memory = nullptr)
        : Spectral(Axis(size.width, kernel.width, isFull), Axis(size.height, kernel.height, isFull), kernel,
                   Arena(memory))
    {
        if (memory) fft.fill(nullptr);
    }

    // Of memory at a multiple of 64.
    std::ptrdiff_t bytes() const { return arena.bytes(); }

    template <class ReadKernel, class ReadImage, class Take>
    void run(ReadKernel readKernel, ReadImage readImage, Take take) const
    {
        fft.forward(
            {0, kernel.height},
            [&](int y, T* row) {
                readKernel(y, row);
                std::fill(row + kernel.width, row + across.length, T{});
            },
            weights, work);
        for (int y = 0; y < down.size; y += down.step)
            for (int x = 0; x < across.size; x += across.step) {
                const int columns = std::min(across.step, across.size - x);
                const int rows = std::min(down.step, down.size - y);
                fft.forward(
                    {0, down.lead + rows},
                    [&](int i, T* row) {
                        readImage(x + across.first, y + down.first + i, across.lead + columns, row);
                        std::fill(row + across.lead + columns, row + across.length, T{});
                    },
                    sums, work);
                multiply<T>(sums, weights, fft.spectrumLength());
                fft.inverse(
                    sums, {down.lead, down.lead + rows},
                    [&](int i, const T* row) { take(x, y + i - down.lead, columns, row + across.lead); },
                    work);
            }
    }

private:
    // How a direction is cut into tiles. The first `lead` sums of a tile lack pixels.
    struct Axis {
        int size, step, lead, first, length;

        Axis(int size, int kernel, bool isFull) : size(size)
        {
            const int most = std::max(4 * kernel, 256), beside = kernel - 1;
            const bool isWhole = size + beside <= most;
            const int tiles = isWhole ? 1 : (size - 1) / (most - beside) + 1;
            step = (size - 1) / tiles + 1;
            // Transforms go round in circles: a whole image has the zeros that its first sums need at its end.
            lead = isFull && isWhole ? 0 : beside;
            first = isFull ? -lead : 0;
            length = static_cast<int>(fastLength(lead + step));
        }
    };

    Spectral(Axis across, Axis down, TzoExtent kernel, Arena tables)
        : across(across),
          down(down),
          kernel(kernel),
          arena(tables),
          fft({across.length, down.length}, arena),
          weights(arena.take<Complex<T>>(fft.spectrumLength())),
          sums(arena.take<Complex<T>>(fft.spectrumLength())),
          work(arena.take<std::byte>(fft.workBytes()))
    {
    }

    const Axis across, down;
    const TzoExtent kernel;
    Arena arena;
    const RealFft2D<T> fft;
    Complex<T>*const weights, *const sums;
    void* const work;
};

} // namespace tzo
