/*
 * Runs DesktopOpener with a shell script in place of the desktop's opening program and checks
 * whether it reports the address as taken. Each case rewrites the script and sets the environment
 * that the opener sees. A script that checks BROWSER turns its value into an exit status, so the
 * result shows which value was passed on.
 */
#include "Platform/Host/DesktopOpener.h"
#include "Support/WaitFor.h"

#include <gtest/gtest.h>

#include <QFile>
#include <QTemporaryDir>

TEST(DesktopOpenerTests, ReportsWhetherAnApplicationTakesTheURL)
{
    const QTemporaryDir folder;
    const QString mail = "mailto:ada@example.com", page = "https://example.com";
    // Exit status 0 or a program still running counts as taken, status 3 doesn't. BROWSER must
    // arrive as ":" for mail and without a display, stay empty for a page with a display, and keep
    // a value that was set.
    const struct
    {
        const char *display;
        QString address;
        const char *browser, *command;
        bool isTaken;
    } cases[] = {
        {":0", mail, "", "exit 0", true},
        {":0", mail, "", "exit 3", false},
        {":0", mail, "", "exec sleep 20", true},
        {":0", mail, "", "[ \"$BROWSER\" = : ]", true},
        {":0", page, "", "[ -z \"$BROWSER\" ]", true},
        {"", page, "", "[ \"$BROWSER\" = : ]", true},
        {"", page, "remote", "[ \"$BROWSER\" = remote ]", true},
    };
    // Leaves DISPLAY as the setting that differs between the cases.
    qunsetenv("WAYLAND_DISPLAY");
    for (const auto &[display, address, browser, command, isTaken] : cases) {
        SCOPED_TRACE(testing::Message() << command << " for " << qPrintable(address));
        qputenv("DISPLAY", display);
        qputenv("BROWSER", browser);
        const QString program = folder.filePath("open");
        QFile script(program);
        ASSERT_TRUE(script.open(QFile::WriteOnly | QFile::Truncate));
        script.write("#!/bin/sh\n" + QByteArray(command) + '\n');
        script.setPermissions(QFile::ReadOwner | QFile::ExeOwner | QFile::WriteOwner);
        script.close();

        const QUrl url(address);
        int reports = 0;
        // One opener is asked for its result right after opening, the other only after events have
        // run. Both share the counter, yet a failure may add just one report.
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
        EXPECT_EQ(isOpened, isTaken);
        EXPECT_EQ(reports, isTaken ? 0 : 1);
    }
}
