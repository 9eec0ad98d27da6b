// The weights of all fixed filters, as the headers give them.
#pragma once

#include "tzoi/types.h"

#include <gtest/gtest.h>
#include <string>
#include <vector>

namespace tzo::test {

// What a filter is: weights as they lie over the picture, and what their sum is divided by.
struct Weights {
    int side;
    // Row by row from the top left, side * side of them.
    std::vector<int> values;
    int divisor = 1;

    int radius() const { return side / 2; }
    // Both coordinates count from the centre: with side 3, at(-1, -1) is values[0] and at(1, 0) is
    // values[5].
    int at(int x, int y) const { return values[(y + radius()) * side + x + radius()]; }
};

// Looks a filter up by name and side, first among the products of two vectors, then among the
// tables written out in full. Names recur, as SobelHoriz does with sides 3 and 5, so the name
// alone is not enough.
inline Weights weightsOf(const std::string& filter, int side)
{
    // Both vectors of an entry need the same length, because the side is taken from the vertical
    // one alone.
    const struct {
        const char* filter;
        std::vector<int> vertical, horizontal;
        int divisor = 1;
    } products[] = {{"PrewittHoriz", {-1, 0, 1}, {1, 1, 1}},
                    {"PrewittVert", {1, 1, 1}, {1, 0, -1}},
                    {"ScharrHoriz", {-1, 0, 1}, {3, 10, 3}},
                    {"ScharrVert", {3, 10, 3}, {-1, 0, 1}},
                    {"SobelHoriz", {-1, 0, 1}, {1, 2, 1}},
                    {"SobelVert", {1, 2, 1}, {1, 0, -1}},
                    {"SobelHorizSecond", {1, -2, 1}, {1, 2, 1}},
                    {"SobelVertSecond", {1, 2, 1}, {1, -2, 1}},
                    {"SobelCross", {-1, 0, 1}, {1, 0, -1}},
                    {"SobelHoriz", {-1, -2, 0, 2, 1}, {1, 4, 6, 4, 1}},
                    {"SobelVert", {1, 4, 6, 4, 1}, {1, 2, 0, -2, -1}},
                    {"SobelHorizSecond", {1, 0, -2, 0, 1}, {1, 4, 6, 4, 1}},
                    {"SobelVertSecond", {1, 4, 6, 4, 1}, {1, 0, -2, 0, 1}},
                    {"SobelCross", {-1, -2, 0, 2, 1}, {1, 2, 0, -2, -1}},
                    {"Gauss", {1, 2, 1}, {1, 2, 1}, 16},
                    {"Lowpass", {1, 1, 1}, {1, 1, 1}, 9},
                    {"Lowpass", {1, 1, 1, 1, 1}, {1, 1, 1, 1, 1}, 25}};
    for (const auto& product : products)
        if (filter == product.filter && side == static_cast<int>(product.vertical.size())) {
            Weights found{side, {}, product.divisor};
            // The outer loop runs down the rows, which gives the order that at() expects:
            // SobelHoriz with side 3 becomes -1, -2, -1, 0, 0, 0, 1, 2, 1.
            for (const int vertical : product.vertical)
                for (const int horizontal : product.horizontal) found.values.push_back(vertical * horizontal);
            return found;
        }

    // None of these splits into a column times a row, so all weights are listed. The Roberts
    // filters have just two weights but still count as side 3, with the pixel itself in the
    // centre.
    const struct {
        const char* filter;
        Weights weights;
    } others[] = {{"Hipass", {3, {-1, -1, -1, -1, 8, -1, -1, -1, -1}}},
                  {"Laplace", {3, {-1, -1, -1, -1, 8, -1, -1, -1, -1}}},
                  {"Sharpen", {3, {-1, -1, -1, -1, 16, -1, -1, -1, -1}, 8}},
                  {"RobertsDown", {3, {-1, 0, 0, 0, 1, 0, 0, 0, 0}}},
                  {"RobertsUp", {3, {0, 0, -1, 0, 1, 0, 0, 0, 0}}},
                  {"Hipass", {5, {-1, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, 24,
                                  -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1}}},
                  {"Laplace", {5, {-1, -3, -4, -3, -1, -3, 0,  6,  0,  -3, -4, 6, 20,
                                   6,  -4, -3, 0,  6,  0,  -3, -1, -3, -4, -3, -1}}},
                  {"Gauss",
                   {5,
                    {2, 7, 12, 7, 2, 7, 31, 52, 31, 7, 12, 52, 127, 52, 12, 7, 31, 52, 31, 7, 2, 7, 12, 7, 2},
                    571}}};
    for (const auto& other : others)
        if (filter == other.filter && side == other.weights.side) return other.weights;
    // This records a failure without ending the test, so the zeros returned must be side * side in
    // number to keep at() within bounds.
    ADD_FAILURE() << "no weights of " << filter;
    return {side, std::vector<int>(side * side)};
}

} // namespace tzo::test
