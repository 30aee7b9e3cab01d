/*
 * Runs the launcher installer as a real process and reads back the desktop file it writes. The
 * data folder is temporary, so the user's own launchers stay untouched. One helper reduces a
 * process run to a string that is empty on success, and two others look up values in the file,
 * which the tests compare with the link's path and the application's translations.
 */
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QFile>
#include <QProcess>
#include <QRegularExpression>
#include <QTemporaryDir>

namespace {

// Returns an empty string for exit code 0, otherwise the error and all output. Comparing with ""
// therefore prints the reason when a run fails, times out or can't start.
QString runWithDataHome(const QString &program, const QStringList &arguments, const QString &folder)
{
    QProcess process;
    auto environment = QProcessEnvironment::systemEnvironment();
    environment.insert("XDG_DATA_HOME", folder);
    process.setProcessEnvironment(environment);
    process.setProcessChannelMode(QProcess::MergedChannels);
    process.start(program, arguments);
    return process.waitForFinished() && process.exitCode() == 0 ? QString() : process.errorString() + process.readAll();
}

// Skips lines lazily from the group's header but never one that starts with "[", so a key of a
// later group can't match. The key is escaped because names such as "Name[pt_BR]" contain
// brackets. A missing key gives an empty string.
QString valueOf(const QString &file, const QString &group, const QString &key)
{
    const QRegularExpression line("^\\[" + group + "\\]\\n(?:[^\\[\\n].*\\n|\\n)*?" + QRegularExpression::escape(key)
                                      + "=(.*)$",
                                  QRegularExpression::MultilineOption);
    return line.match(file).captured(1);
}

// Turns a language code into the locale of a desktop file: "pt-br" becomes "pt_BR", "de" stays
// "de", and "zh" becomes "zh_CN".
QString nameOfAction(const QString &file, const QString &action, const QString &language)
{
    const QString region = language == "zh" ? "CN" : language.section('-', 1).toUpper();
    const QString locale = language.section('-', 0, 0) + (region.isEmpty() ? QString() : '_' + region);
    const QString name = valueOf(file, "Desktop Action " + action, "Name[" + locale + ']');
    // Only English may fall back to the plain name; for other languages a missing translation
    // stays empty and fails the test.
    return name.isEmpty() && language.startsWith("en") ? valueOf(file, "Desktop Action " + action, "Name") : name;
}

} // namespace

TEST(LauncherTests, NamesAvailableLanguagesInsteadOfAMissingOne)
{
    const QTemporaryDir data;
    const auto run = [&](const char *language) {
        return runWithDataHome(QString(SOURCES) + "/../run", {"--language", language, "--install-launcher"},
                               data.path());
    };
    // A successful run would return an empty string, so this also proves that the unavailable
    // language is refused.
    EXPECT_TRUE(run("it").contains(" es fr "));
    EXPECT_EQ(run("de-AT"), "");
}

TEST(LauncherTests, InstallsValidLauncherWithTranslatedActions)
{
    const QTemporaryDir data;
    const QString root = QString(SOURCES) + "/..", launcher = data.filePath("applications/resvana.desktop");
    // Both passes write the same launcher file, so the checks after the loop see the content of
    // the last one.
    QString content;
    // Debian's xdg-open can't read quotes, so only a path that needs them has them.
    for (const auto &[folder, quote] : {std::pair("my resvana", "\""), std::pair("resvana", "")}) {
        const QString link = data.filePath(folder);
        // A link gives the installer a path with a space without a copy of the sources. The
        // launcher must name the link, not its target.
        ASSERT_TRUE(QFile::link(root, link));
        ASSERT_EQ(runWithDataHome(link + "/run", {"--install-launcher"}, data.path()), "");
        EXPECT_EQ(runWithDataHome("desktop-file-validate", {launcher}, data.path()), "");
        QFile file(launcher);
        ASSERT_TRUE(file.open(QFile::ReadOnly));
        content = QString::fromUtf8(file.readAll());
        EXPECT_EQ(valueOf(content, "Desktop Entry", "Exec"), quote + link + "/run" + quote + " %u");
    }
    EXPECT_EQ(valueOf(content, "Desktop Entry", "MimeType"), "x-scheme-handler/resvana;");
    EXPECT_TRUE(QFile::exists(data.filePath("dbus-1/services/com.resvana.SearchProvider.service")));
    const QDir translations(root + "/resources/translations");
    for (const QString &language : translations.entryList(QDir::Dirs | QDir::NoDotAndDotDot)) {
        // The expected titles come from the current language, so it must be set before they are
        // looked up.
        RZSettings::shared()->setLanguageCode(LanguageCode(language));
        for (const auto &[action, title] : {std::pair("reservations", "ios_sidebar_menu_resvanas"_tag),
                                            {"recent-searches", "ios_sidebar_menu_searched"_tag},
                                            {"favorites", "my_favourite_hotels_ios"_tag}})
            EXPECT_EQ(nameOfAction(content, action, language), translatedStringForTag(title))
                << action << ' ' << qPrintable(language);
    }
}
