// Every call from a test to the library passes through watch.cpp, so that all tests check what holds for all
// functions. The call runs with every floating-point exception unmasked: one that escapes ends the program
// with SIGFPE. Queries and Init functions run in another rounding mode. Afterwards masks and mode must be as
// they were. The program's record, for tests/library/, lists the called functions and has a digest of each
// test's results.
#pragma once

#include <cstddef>
#include <type_traits>

namespace tzo::test {

// The name of the function that runs, or null.
extern thread_local const char* runningFunction;

// While one exists, calls get the floating-point state as the test has set it.
struct Unwatched {
    Unwatched();
    ~Unwatched();
};

// Whether call() leaves the sticky exception flags clear, in a program that masks all exceptions.
bool leavesFlagsClear(void (*call)(void*), void* argument);
template <class Call> bool leavesFlagsClear(Call call)
{
    return leavesFlagsClear([](void* c) { (*static_cast<Call*>(c))(); }, &call);
}

// The size of the floating-point numbers that T consists of, or 0.
template <class T> inline constexpr int floatBytes = std::is_floating_point_v<T> ? sizeof(T) : 0;
template <class T>
    requires requires(T value) { value.re; }
inline constexpr int floatBytes<T> = floatBytes<decltype(T::re)>;

// Adds to the running test's digest. All NaNs count as one: which operand's sign and payload a result gets is
// up to the compiler.
void addToDigest(const void* data, std::ptrdiff_t bytes, int floatBytes);

// A Canvas adds itself. Other results that a test compares with a tolerance go through here:
// EXPECT_NEAR(expected, digested(norm), 1e-12).
template <class T> T digested(T result)
{
    addToDigest(&result, sizeof(T), floatBytes<T>);
    return result;
}

// Runs all tests, and writes the record unless `path` is null.
int runRecorded(const char* path);

} // namespace tzo::test
