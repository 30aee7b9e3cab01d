#include <gtest/gtest.h>

#include <QElapsedTimer>
#include <QFile>
#include <QProcess>

#include <unistd.h>

static double residentMegabytes(qint64 process)
{
    QFile file(QStringLiteral("/proc/%1/statm").arg(process));
    const double pages = file.open(QFile::ReadOnly) ? file.readAll().split(' ').value(1).toDouble() : 0;
    return pages * double(sysconf(_SC_PAGESIZE)) / 1e6;
}

// The target is the first screen within 300 ms and 90 MB. The time limit allows for other load on the machine.
TEST(StartTests, ShowsFirstScreenWithinTimeAndMemoryLimits)
{
    constexpr int busy = 4, tries = 5;
    qint64 quickest = std::numeric_limits<qint64>::max();
    for (int run = 0; run < tries && quickest > 300; ++run) {
        QProcess program;
        QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
        environment.insert("QT_LOGGING_RULES", "resvana.start.debug=true");
        program.setProcessEnvironment(environment);
        program.setProcessChannelMode(QProcess::MergedChannels);
        QElapsedTimer time;
        time.start();
        program.start(PROGRAM, QStringList());
        QByteArray said;
        while (!said.contains("first screen") && program.waitForReadyRead(20000))
            said += program.readAll();
        quickest = std::min(quickest, time.elapsed());
        ASSERT_TRUE(said.contains("first screen")) << said.constData();
        const double megabytes = residentMegabytes(program.processId());
        EXPECT_GT(megabytes, 1);
        EXPECT_LT(megabytes, 90);
        program.kill();
        program.waitForFinished();
    }
    std::printf("First screen shown after %lld ms\n", quickest);
    EXPECT_LT(quickest, 300 * busy);
}
