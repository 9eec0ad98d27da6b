// program [GoogleTest's options] [the file for its record]
#include "support/watch.h"

#include <csignal>
#include <cstdio>
#include <gtest/gtest.h>

namespace {

void nameTheCulprit(int signal)
{
    if (tzo::test::runningFunction)
        std::fprintf(stderr, "signal %d in %s\n", signal, tzo::test::runningFunction);
    std::signal(signal, SIG_DFL); // the instruction faults again, and ends the program
}

} // namespace

int main(int argc, char** argv)
{
    testing::InitGoogleTest(&argc, argv);
    std::signal(SIGFPE, nameTheCulprit);
#ifndef __SANITIZE_ADDRESS__ // which says more
    std::signal(SIGSEGV, nameTheCulprit);
#endif
    return tzo::test::runRecorded(argv[1]);
}
