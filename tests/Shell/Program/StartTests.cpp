#include "Shell/Program/StartedProgram.h"

#include <gtest/gtest.h>

TEST(StartTests, ShowsFirstScreenWithinMemoryBudget)
{
    const StartedProgram program;
    ASSERT_TRUE(program.showsFirstScreen()) << program.output().constData();
    EXPECT_GT(program.residentMegabytes(), 1);
    EXPECT_LT(program.residentMegabytes(), 90);
}
