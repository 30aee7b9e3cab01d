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

        const QUrl url("mailto:ada@example.com");
        int reports = 0;
        DesktopOpener opener(program), unasked(program);
        opener.notOpened = unasked.notOpened = [&](const QUrl &) { ++reports; };
        ASSERT_TRUE(unasked.open(url));
        QCoreApplication::processEvents(); // then it is too late to ask
        ASSERT_TRUE(opener.open(url));
        std::optional<bool> isOpened;
        bool hasEnded = false;
        opener.whenOpened(url, [&](bool opened) { isOpened = opened; });
        unasked.whenOpened(url, [&](bool) { hasEnded = true; });
        EXPECT_TRUE(waitFor([&] { return isOpened && hasEnded; }));
        EXPECT_EQ(isOpened, isTaken) << command;
        EXPECT_EQ(reports, isTaken ? 0 : 1) << command;
    }
}
