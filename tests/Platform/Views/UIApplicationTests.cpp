/*
 * Checks which links the application says it can open, using a temporary data folder whose cache
 * lists a handler for the taxi scheme.
 */
#include "Platform/Views/UIApplication.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QFile>
#include <QTemporaryDir>
#include <QUrl>

TEST(UIApplicationTests, CanOpenURLChecksInstalledSchemeHandlers)
{
    const QTemporaryDir folder;
    const QByteArray before = qgetenv("XDG_DATA_HOME");
    qputenv("XDG_DATA_HOME", folder.path().toUtf8());
    QDir(folder.path()).mkdir("applications");
    QFile list(folder.filePath("applications/mimeinfo.cache"));
    ASSERT_TRUE(list.open(QIODevice::WriteOnly));
    list.write("[MIME Cache]\nx-scheme-handler/taxi=taxi.desktop;\n");
    list.close();

    const UIApplication &application = UIApplication::shared();
    EXPECT_TRUE(application.canOpenURL(QUrl("https://www.test/")));
    EXPECT_TRUE(application.canOpenURL(QUrl("taxi:")));
    // Schemes must match as a whole; tax is only the beginning of the registered one.
    EXPECT_FALSE(application.canOpenURL(QUrl("tax:")));
    EXPECT_FALSE(application.canOpenURL(QUrl()));
    // A null value means the variable was unset, which differs from set but empty.
    before.isNull() ? qunsetenv("XDG_DATA_HOME") : qputenv("XDG_DATA_HOME", before);
}
