// Elements j and n - j meet conjugate roots w = a + ib, so their sum s and difference d give the term
// a s + ib d of output k and the term a s - ib d of output n - k.
#include "spare/dftdirect.h"

#include "spare/vector.h"

#include <cmath>
#include <cstddef>
#include <numbers>

namespace tzo::spare {
namespace {

Tzo32fc operator+(Tzo32fc a, Tzo32fc b) { return {a.re + b.re, a.im + b.im}; }
Tzo32fc operator-(Tzo32fc a, Tzo32fc b) { return {a.re - b.re, a.im - b.im}; }
Tzo32fc operator*(float a, Tzo32fc b) { return {a * b.re, a * b.im}; }

// start + term(1) + ... + term(count), in the order that fixes the rounding: odd and even terms apart, and a
// term without a partner last.
template <class F> Tzo32fc sumInPairs(Tzo32fc start, int count, F term)
{
    Tzo32fc odd = start, even{};
    for (int j = 1; j < count; j += 2) {
        odd = odd + term(j);
        even = even + term(j + 1);
    }
    return count % 2 ? (odd + even) + term(count) : odd + even;
}

} // namespace

void ownDFTRoots_32fc(int n, Tzo32fc* roots)
{
    const double step = 2 * std::numbers::pi / n;
    for (int k = 0; k <= n / 2; ++k) {
        roots[k] = {static_cast<float>(std::cos(k * step)), static_cast<float>(-std::sin(k * step))};
        if (k > 0) roots[n - k] = {roots[k].re, -roots[k].im};
    }
}

void ownDFTDirect_32fc_P2(const Tzo32f* srcRe, const Tzo32f* srcIm, Tzo32f* dstRe, Tzo32f* dstIm, int n,
                          int dir, const Tzo32fc* roots, Tzo32fc* work)
{
    const auto load = [=](int j) { return Tzo32fc{asImage(srcRe).row(0)[j], asImage(srcIm).row(0)[j]}; };
    const auto store = [=](int k, Tzo32fc z) {
        asImage(dstRe).row(0)[k] = z.re;
        asImage(dstIm).row(0)[k] = z.im;
    };
    const int pairs = n / 2;
    Tzo32fc *const sums = work, *const differences = work + pairs;

    const Tzo32fc first = load(0);
    Tzo32fc total = first;
    for (int j = 1; j <= pairs; ++j) {
        sums[j - 1] = load(j) + load(n - j);
        differences[j - 1] = load(j) - load(n - j);
        total = total + sums[j - 1];
    }
    store(0, total);

    for (int k = 1; k <= pairs; ++k) {
        const auto root = [=](std::ptrdiff_t j) { return roots[j * k % n]; };
        const Tzo32fc a = sumInPairs(first, pairs, [&](int j) { return root(j).re * sums[j - 1]; });
        const Tzo32fc b = sumInPairs({}, pairs, [&](int j) { return root(j).im * differences[j - 1]; });
        const Tzo32fc ib{-b.im, b.re};
        store(dir >= 0 ? k : n - k, a + ib);
        store(dir >= 0 ? n - k : k, a - ib);
    }
}

} // namespace tzo::spare
