#include "Platform/Foundation/Allocator.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/ReducedMotion.h"
#include "Platform/Foundation/Singletons.h"

#include <gtest/gtest.h>

#include <QGuiApplication>
#include <QLocale>
#include <QTemporaryDir>

namespace {

// The stand-in servers derive prices and rooms from the date, so it is the same on every day that the tests run.
// ./test --date runs them on another one.
QDateTime startOfTests()
{
    const QString wanted = qEnvironmentVariable("TEST_DATE", "2026-12-15");
    const QDateTime start = QDateTime::fromString(wanted.contains('T') ? wanted : wanted + "T12:00:00", Qt::ISODate);
    if (!start.isValid())
        qFatal("TEST_DATE isn't a date, such as 2027-03-14 or 2027-03-14T23:30:00: %s", qPrintable(wanted));
    return QDateTime(start.date(), start.time(), Qt::UTC);
}

// Every test starts like a new installation on a new phone, so fixtures have nothing to undo.
class Isolation : public testing::EmptyTestEventListener
{
public:
    explicit Isolation(const QString &dataFolder) : dataFolder_(dataFolder) {}

    void OnTestEnd(const testing::TestInfo &) override
    {
        Singletons::reset(Singletons::Lifetime::Device);
        // These are not in the registry because the stand-in servers read them on their own threads.
        Calendar::startAt(startOfTests());
        Calendar::setZone({});
        Device::setTablet(false);
        Device::setRetina(true);
        Device::setReducesTransparency(false);
        setReducesMotion(false);
        Clock::resume();
        EXPECT_TRUE(dataFolder_.removeRecursively());
        EXPECT_TRUE(QDir().mkdir(dataFolder_.path(), QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner));
    }

private:
    QDir dataFolder_;
};

} // namespace

int main(int argc, char **argv)
{
    tuneAllocator(); // otherwise tests that run in parallel can need more memory than the computer has
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_FONT_DPI", "72"); // one font point equals one screen point
    qunsetenv("QT_SCALE_FACTOR");
    qunsetenv("QT_SCREEN_SCALE_FACTORS");
    qunsetenv("QT_USE_PHYSICAL_DPI");
    qunsetenv("QT_QPA_PLATFORMTHEME"); // GTK's needs a display
    // No region and no language, whatever this machine is set to.
    qputenv("LC_ALL", "C.UTF-8");
    qunsetenv("LANGUAGE");
    qputenv("TZ", qgetenv("TEST_ZONE").isEmpty() ? "UTC" : qgetenv("TEST_ZONE"));
    const QTemporaryDir data; // isolates tests from the user's real data
    qputenv("RESVANA_DATA", data.path().toUtf8());
    QGuiApplication application(argc, argv);
    QLocale::setDefault(QLocale::c());
    Calendar::startAt(startOfTests());
    testing::InitGoogleTest(&argc, argv);
    testing::UnitTest::GetInstance()->listeners().Append(new Isolation(data.path()));
    return RUN_ALL_TESTS();
}
