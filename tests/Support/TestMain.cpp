#include <gtest/gtest.h>

#include <QGuiApplication>
#include <QLocale>
#include <QTemporaryDir>

int main(int argc, char **argv)
{
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_FONT_DPI", "72"); // one font point equals one screen point
    const QTemporaryDir data;     // isolates tests from the user's real data
    qputenv("RESVANA_DATA", data.path().toUtf8());
    QGuiApplication application(argc, argv);
    QLocale::setDefault(QLocale::c()); // no region, whatever this machine is set to
    testing::InitGoogleTest(&argc, argv);
    return RUN_ALL_TESTS();
}
