#include "support/watch.h"

#include <cstdint>
#include <cstdlib>
#include <cstring>
#include <dlfcn.h>
#include <fstream>
#include <gtest/gtest.h>
#include <xmmintrin.h>

// ---- Interposition ----------------------------------------------------------------------------------------

// One for each exported function, defined beside its stub.
struct Watched {
    const char* name;
    void* function;    // the library's own; null until it is called
    unsigned rounding; // bits of MXCSR for its calls
};
extern "C" Watched __start_watched[], __stop_watched[]; // the linker's names for the ends of a section

// Each stub takes the name of an exported function and goes on to one trampoline. That is assembly because it
// serves all signatures: it leaves the arguments where they are, in registers and on the stack, and so keeps
// the return address elsewhere.
#define TZO_WATCHED(name)                                                                                    \
    asm(".pushsection .rodata; 1: .asciz \"" #name "\"; .popsection\n"                                       \
        ".pushsection watched, \"aw\"; .balign 8; 2: .quad 1b, 0, 0; .popsection\n"                          \
        ".pushsection .text; .globl " #name "; .hidden " #name "\n" #name                                    \
        ": lea 2b(%rip), %r11; jmp watchedCall; .popsection");
#include "watched.inc"

asm(R"(
    .pushsection .text
watchedCall:
    pop %r10
    sub $112, %rsp
    mov %rdi, (%rsp); mov %rsi, 8(%rsp); mov %rdx, 16(%rsp); mov %rcx, 24(%rsp)
    mov %r8, 32(%rsp); mov %r9, 40(%rsp)
    .irp i, 0, 1, 2, 3, 4, 5, 6, 7
    vmovq %xmm\i, 48 + 8 * \i(%rsp)
    .endr
    mov %r11, %rdi; mov %r10, %rsi
    call beforeCall
    mov (%rsp), %rdi; mov 8(%rsp), %rsi; mov 16(%rsp), %rdx; mov 24(%rsp), %rcx
    mov 32(%rsp), %r8; mov 40(%rsp), %r9
    .irp i, 0, 1, 2, 3, 4, 5, 6, 7
    vmovq 48 + 8 * \i(%rsp), %xmm\i
    .endr
    add $112, %rsp
    call *%rax
    push %rax; push %rax
    call afterCall
    mov %rax, 8(%rsp)
    pop %rax
    ret
    .popsection)");

namespace tzo::test {

thread_local const char* runningFunction;

namespace {

constexpr unsigned flags = _MM_EXCEPT_MASK;
thread_local int unwatched;
thread_local struct {
    void* returnAddress;
    unsigned testsControl, callsControl;
} call;

} // namespace

// Queries and Init functions run in another mode than the calls that rely on them. The AVX build, which is
// preloaded, gets a third one, so that both builds' digests differ where a plan depends on the mode.
static unsigned roundingFor(const char* name)
{
    for (const char* const word : {"Init", "Size", "GetSrc"})
        if (std::strstr(name, word)) return std::getenv("LD_PRELOAD") ? _MM_ROUND_DOWN : _MM_ROUND_UP;
    return _MM_ROUND_NEAREST;
}

// Returns the function to call.
extern "C" void* beforeCall(Watched* watched, void* returnAddress)
{
    if (!watched->function) {
        watched->function = dlsym(RTLD_NEXT, watched->name);
        watched->rounding = roundingFor(watched->name);
    }
    runningFunction = watched->name;
    const unsigned control = _mm_getcsr();
    call = {returnAddress, control, unwatched ? control : (control & ~_MM_MASK_MASK) | watched->rounding};
    _mm_setcsr(call.callsControl);
    return watched->function;
}

// Returns the address to return to.
extern "C" void* afterCall()
{
    const unsigned control = _mm_getcsr();
    _mm_setcsr((call.testsControl & ~flags) | (control & flags));
    EXPECT_EQ(call.callsControl & ~flags, control & ~flags) << runningFunction << " changes MXCSR";
    runningFunction = nullptr;
    return call.returnAddress;
}

Unwatched::Unwatched() { ++unwatched; }
Unwatched::~Unwatched() { --unwatched; }

bool leavesFlagsClear(void (*run)(void*), void* argument)
{
    const Unwatched masked;
    _mm_setcsr(_mm_getcsr() & ~flags);
    run(argument);
    return (_mm_getcsr() & flags) == 0;
}

// ---- The record -------------------------------------------------------------------------------------------

namespace {

std::uint64_t digest;

// FNV-1a over words. Those above `infinity`, without their sign, are NaNs.
template <class Word> void addWords(const unsigned char* data, std::ptrdiff_t bytes, Word infinity)
{
    std::uint64_t hash = digest;
    for (const unsigned char* const end = data + bytes; data != end; data += sizeof(Word)) {
        Word word;
        std::memcpy(&word, data, sizeof(Word));
        if (Word(word << 1) >> 1 > infinity) word = infinity + 1;
        hash = (hash ^ word ^ hash >> 32) * 0x100000001B3;
    }
    digest = hash;
}

class Recorder : public testing::EmptyTestEventListener {
public:
    explicit Recorder(const char* path) : record(path) {}

private:
    void OnTestStart(const testing::TestInfo&) override { digest = 0xCBF29CE484222325; }
    void OnTestEnd(const testing::TestInfo& test) override
    {
        record << "digest " << test.test_suite_name() << '.' << test.name() << ' ' << digest << '\n';
    }
    void OnTestProgramEnd(const testing::UnitTest&) override
    {
        for (const Watched* watched = __start_watched; watched != __stop_watched; ++watched)
            if (watched->function) record << "called " << watched->name << '\n';
        record.close();
    }

    std::ofstream record;
};

} // namespace

void addToDigest(const void* data, std::ptrdiff_t bytes, int floatBytes)
{
#ifndef __OPTIMIZE__
    return; // slow under the sanitizers, where there is no second build to compare with
#endif
    const auto* const first = static_cast<const unsigned char*>(data);
    if (floatBytes == 8)
        addWords<std::uint64_t>(first, bytes, 0x7FF0000000000000);
    else if (floatBytes == 4)
        addWords<std::uint32_t>(first, bytes, 0x7F800000);
    else
        addWords<std::uint8_t>(first, bytes, 0xFF);
}

int runRecorded(const char* path)
{
    if (path) testing::UnitTest::GetInstance()->listeners().Append(new Recorder(path));
    return RUN_ALL_TESTS();
}

} // namespace tzo::test
