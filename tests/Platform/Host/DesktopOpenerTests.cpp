#include "Platform/Host/DesktopOpener.h"
#include "Support/WaitFor.h"

#include <gtest/gtest.h>

#include <QFile>
#include <QTemporaryDir>

TEST(DesktopOpenerTests, ReportsWhetherAnApplicationTakesTheURL)
{
    const QTemporaryDir folder;
    for (const auto &[command, isTaken] :
         {std::pair("exit 0", true), {"exit 3", false}, {"exec sleep 20", true}, {"[ \"$BROWSER\" = : ]", true}}) {
        const QString program = folder.filePath("open");
        QFile script(program);
        ASSERT_TRUE(script.open(QFile::WriteOnly | QFile::Truncate));
        script.write("#!/bin/sh\n" + QByteArray(command) + '\n');
        script.setPermissions(QFile::ReadOwner | QFile::ExeOwner | QFile::WriteOwner);
        script.close();

        DesktopOpener opener(program);
        const QUrl url("mailto:ada@example.com");
        ASSERT_TRUE(opener.open(url));
        std::optional<bool> isOpened;
        opener.whenOpened(url, [&](bool opened) { isOpened = opened; });
        EXPECT_TRUE(waitFor([&] { return isOpened.has_value(); }));
        EXPECT_EQ(isOpened, isTaken) << command;
    }
}
