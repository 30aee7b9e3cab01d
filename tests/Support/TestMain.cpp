#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Singletons.h"

#include <gtest/gtest.h>

#include <QGuiApplication>
#include <QLocale>
#include <QTemporaryDir>

namespace {

// Every test starts like a new installation on a new phone, so fixtures have nothing to undo.
class Isolation : public testing::EmptyTestEventListener
{
public:
    explicit Isolation(const QString &dataFolder) : dataFolder_(dataFolder) {}

    void OnTestEnd(const testing::TestInfo &) override
    {
        Singletons::reset(Singletons::Lifetime::Device);
        // These are not in the registry because the stand-in servers read them on their own threads.
        Calendar::setNow({});
        Calendar::setZone({});
        Device::setTablet(false);
        Device::setRetina(true);
        Device::setReducesTransparency(false);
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
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_FONT_DPI", "72"); // one font point equals one screen point
    // No region and no language, whatever this machine is set to.
    qputenv("LC_ALL", "C.UTF-8");
    qunsetenv("LANGUAGE");
    const QTemporaryDir data; // isolates tests from the user's real data
    qputenv("RESVANA_DATA", data.path().toUtf8());
    QGuiApplication application(argc, argv);
    QLocale::setDefault(QLocale::c());
    testing::InitGoogleTest(&argc, argv);
    testing::UnitTest::GetInstance()->listeners().Append(new Isolation(data.path()));
    return RUN_ALL_TESTS();
}
