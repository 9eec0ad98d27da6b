/*
 * Rebuilds the version text from its numbers: 1, 2, 3 and build 4 must read 1.2.3 (r4).
 */
#include "tzoi/version.h"

#include <gtest/gtest.h>
#include <string>

TEST(Version, TextAgreesWithNumbers)
{
    const TzoVersionRecord& v = *tzoiGetLibVersion();
    EXPECT_EQ(v.versionText, std::to_string(v.major) + "." + std::to_string(v.minor) + "." +
                                 std::to_string(v.majorBuild) + " (r" + std::to_string(v.build) + ")");
}
