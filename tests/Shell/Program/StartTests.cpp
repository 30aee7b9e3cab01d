/*
 * Launches the real executable and inspects its process through its output and the /proc file
 * system.
 */
#include "Shell/Program/StartedProgram.h"

#include <gtest/gtest.h>

TEST(StartTests, ShowsFirstScreenWithinMemoryBudget)
{
    const StartedProgram program;
    ASSERT_TRUE(program.showsFirstScreen()) << program.output().constData();
    // An unreadable memory map would add up to 0 and pass the upper limit alone.
    EXPECT_GT(program.megabytes(), 1);
    EXPECT_LT(program.megabytes(), 50);
}

// The links contain PINs and sign-in tokens.
TEST(StartTests, HidesLinkFromOtherUsersAndWritesNoCoreFiles)
{
    const StartedProgram program({"--", "resvana://confirmation?bn=1234567&pincode=9876"});
    ASSERT_TRUE(program.showsFirstScreen()) << program.output().constData();
    const QString process = QString("/proc/%1/").arg(program.processId());
    const QByteArray arguments = readFile(process + "cmdline"), limits = readFile(process + "limits").simplified();
    // Proves that the command line was read; otherwise an empty one would satisfy the next check.
    EXPECT_TRUE(arguments.contains("resvana"));
    EXPECT_FALSE(arguments.contains("9876"));
    EXPECT_TRUE(limits.contains("Max core file size 0 0 bytes")) << limits.constData();
}
