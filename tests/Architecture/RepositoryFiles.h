/*
 * Gives the architecture tests their view of the repository: whole files as text, matches of a
 * pattern, and pairs of including and included files. Paths are reported without the repository's
 * own folder, so that tests can compare them by prefix.
 */
#pragma once

#include <gtest/gtest.h>

#include <QDirIterator>
#include <QFile>
#include <QRegularExpression>

// Has no slash at its end, since users append "/src/" and the like.
inline const QString repository = QStringLiteral(REPOSITORY_DIR);

inline QString contentOf(const QString &path)
{
    QFile file(path);
    // A file that can't be opened fails the running test but doesn't stop it. The caller then gets
    // an empty text.
    EXPECT_TRUE(file.open(QFile::ReadOnly)) << qPrintable(path);
    return QString::fromUtf8(file.readAll());
}

inline void forEachMatch(const char *pattern, const QString &text,
                         const std::function<void(const QRegularExpressionMatch &)> &found)
{
    const QRegularExpression expression(pattern);
    for (auto matches = expression.globalMatch(text); matches.hasNext();)
        found(matches.next());
}

// Calls back with the including and the included file, as "UI/..." or "Submodules/...".
inline void forEachInclude(const std::function<void(const QString &, const QString &)> &found)
{
    static const QRegularExpression include("^\\s*#\\s*include\\s*\"([^\"]+)\"", QRegularExpression::MultilineOption);
    const QString submodules = repository + "/Submodules/";
    for (const QString &root : {repository + "/src/", submodules}) {
        QDirIterator files(root, {"*.h", "*.cpp"}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            const QString path = files.next();
            const QString content = contentOf(path);
            for (auto match = include.globalMatch(content); match.hasNext();) {
                const QString included = match.next().captured(1);
                // Files in src lose that folder, those in Submodules keep theirs. An included name
                // gets the prefix only if such a file exists there, and otherwise stays as
                // written.
                found(path.mid(root == submodules ? repository.size() + 1 : root.size()),
                      QFile::exists(submodules + included) ? "Submodules/" + included : included);
            }
        }
    }
}
