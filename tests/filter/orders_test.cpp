// The order of additions belongs to the results: it decides their last bits. Here it is written once more, as
// sums are written on paper.
#include "filter/orders.h"

#include <cstring>
#include <gtest/gtest.h>
#include <random>

using namespace tzo::filter;

namespace {

// Evaluates "(a+G)+4": a is the sum so far, a digit is a product, and G, H and P are sums that come up often.
class Formula {
public:
    // Keeps only pointers, so text and products must outlive it. Evaluating moves `text` to its
    // end, so each object is good for one sum.
    Formula(const char* text, float a, const float* p) : text(text), a(a), p(p) {}
    // Adds its terms from left to right and stops at the first character that is no plus: the
    // closing parenthesis or the end of the text.
    float sum()
    {
        float total = term();
        while (*text == '+') ++text, total += term();
        return total;
    }

private:
    float term()
    {
        switch (const char c = *text++) {
        case '(': {
            const float total = sum();
            // Steps over the closing parenthesis at which the inner sum stopped.
            ++text;
            return total;
        }
        case 'a':
            return a;
        case 'G':
            return (p[0] + p[3]) + (p[1] + p[2]);
        case 'H':
            return (p[0] + p[1]) + (p[2] + p[3]);
        case 'P':
            return (((p[1] + p[2]) + p[0]) + p[4]) + p[3];
        default:
            // A digit is an index into the products, without a check of its range.
            return p[c - '0'];
        }
    }
    const char* text;
    float a;
    const float* p;
};

// Gives each number of products a plain function of the same type, so that one loop can take them
// all by pointer.
template <class Order, int n> float added(float a, const float* p) { return order::add<Order, n>(a, p); }

// One formula for each number of products.
template <class Order> void check(const char* name, const char* const (&formulas)[8])
{
    // The same products in every run and for every order.
    std::mt19937 random(1);
    std::normal_distribution<float> normal;
    [&]<int... i>(std::integer_sequence<int, i...>) {
        const auto one = [&](int n, float (*add)(float, const float*)) {
            for (int times = 0; times < 1000; ++times) {
                float p[8];
                for (float& product : p) product = normal(random);
                // Every other round starts from -0, which leaves any number it is added to
                // unchanged, so the products are compared on their own too.
                const float a = times % 2 ? normal(random) : -0.0F;
                // Compares exactly, since a tolerance would hide a different order. A failure ends
                // only this number of products; the others still run.
                ASSERT_EQ(Formula(formulas[n - 1], a, p).sum(), add(a, p))
                    << name << ", " << n << " products";
            }
        };
        (one(i + 1, added<Order, i + 1>), ...);
    }(std::make_integer_sequence<int, 8>{});
}

} // namespace

TEST(FilterOrders, AsWritten)
{
#define CHECK_ORDER(name, ...) check<order::name>(#name, {__VA_ARGS__})
    // Parentheses matter: with a = 2^24 and two products of 1, "(a+0)+1" stays at 2^24 in 32f, as
    // each 1 is rounded away, while "a+(0+1)" gives 2^24 + 2.
    CHECK_ORDER(IntegerC1, "a+0", "(a+0)+1", "(a+0)+(1+2)", "((a+0)+3)+(1+2)", "(((a+4)+0)+3)+(1+2)",
                "((a+G)+4)+5", "((a+G)+4)+(5+6)", "(((a+G)+4)+7)+(5+6)");
    CHECK_ORDER(IntegerC3, "a+0", "(a+0)+1", "(a+0)+(1+2)", "((a+0)+3)+(1+2)", "(a+G)+4", "((a+G)+4)+5",
                "(((a+G)+4)+5)+6", "(((a+G)+4)+5)+(6+7)");
    CHECK_ORDER(IntegerC4, "a+0", "(a+0)+1", "((a+0)+1)+2", "((a+0)+1)+(2+3)", "(a+H)+4", "(a+H)+(4+5)",
                "((a+H)+6)+(4+5)", "(((a+H)+7)+6)+(4+5)");
    CHECK_ORDER(Integer32, "a+0", "(a+0)+1", "(a+0)+(1+2)", "((a+0)+3)+(1+2)", "(a+G)+4", "((a+G)+4)+5",
                "((a+G)+4)+(5+6)", "(((a+G)+4)+7)+(5+6)");
    CHECK_ORDER(RealC1, "a+0", "(a+0)+1", "(a+(0+2))+1", "((a+(1+2))+0)+3", "((a+4)+((1+2)+0))+3", "(a+P)+5",
                "((a+P)+6)+5", "(a+((P+6)+5))+7");
    CHECK_ORDER(RealC3, "a+0", "(a+0)+1", "(a+0)+(1+2)", "((a+0)+3)+(1+2)", "(((a+4)+0)+3)+(1+2)",
                "((a+G)+4)+5", "(a+6)+((G+4)+5)", "(((a+G)+4)+5)+(6+7)");
    CHECK_ORDER(RealC4, "a+0", "(a+0)+1", "((a+2)+0)+1", "((a+1)+0)+(2+3)", "(a+H)+4", "(a+H)+(4+5)",
                "((a+H)+6)+(4+5)", "(((a+H)+7)+6)+(4+5)");
    CHECK_ORDER(IntegerColumn, "a+0", "a+(0+1)", "a+((0+1)+2)", "a+H", "((a+0)+1)+((3+4)+2)", "(a+H)+(4+5)",
                "((a+H)+6)+(4+5)", "(((a+H)+7)+6)+(4+5)");
    // Here `a` is always added last, to the finished sum of the products, unlike in IntegerColumn
    // from five products on.
    CHECK_ORDER(RealColumn, "a+0", "a+(0+1)", "a+((0+1)+2)", "a+H", "a+(H+4)", "a+(H+(4+5))",
                "a+((4+5)+(H+6))", "a+((4+5)+(6+(H+7)))");
    CHECK_ORDER(Sequential, "a+0", "a+0+1", "a+0+1+2", "a+0+1+2+3", "a+0+1+2+3+4", "a+0+1+2+3+4+5",
                "a+0+1+2+3+4+5+6", "a+0+1+2+3+4+5+6+7");
}
