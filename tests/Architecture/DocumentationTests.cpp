/*
 * Checks the documentation against the repository: links must lead to files, and the names and
 * paths on the architecture page must exist. Both tests pull their candidates out of the text with
 * patterns, so wording that doesn't fit a pattern isn't checked.
 */
#include "Architecture/RepositoryFiles.h"

TEST(DocumentationTests, LinksLeadToExistingFiles)
{
    for (const char *page :
         {"README.md", "docs/architecture.md", "tools/places/README.md", "tools/servers/README.md"}) {
        const QString folder = QFileInfo(repository + "/" + page).path() + '/';
        // Matches only word characters, dots and slashes, so web addresses with a colon and links
        // with a # are passed over.
        forEachMatch("\\]\\(([\\w./]+)\\)", contentOf(repository + "/" + page), [&](const auto &link) {
            EXPECT_TRUE(QFile::exists(folder + link.captured(1))) << page << ": " << qPrintable(link.captured(1));
        });
    }
}

// Looks for the last part of a qualified name as a whole word: for A::b, that is b. In a folder,
// only headers count, at any depth.
static bool contains(const QString &path, const QString &name)
{
    const QRegularExpression word("\\b" + name.section("::", -1) + "\\b");
    if (QFileInfo(path).isFile())
        return contentOf(path).contains(word);
    QDirIterator files(path, {"*.h"}, QDir::Files, QDirIterator::Subdirectories);
    while (files.hasNext()) {
        if (contentOf(files.next()).contains(word))
            return true;
    }
    return false;
}

TEST(DocumentationTests, ArchitecturePageNamesWhatExists)
{
    const QString page = contentOf(repository + "/docs/architecture.md");
    int places = 0;
    forEachMatch("`([\\w:]+)`,? in `([\\w/]+/[\\w/.]+)`", page, [&](const auto &place) {
        ++places;
        EXPECT_TRUE(contains(repository + "/" + place.captured(2), place.captured(1))) << qPrintable(place.captured());
    });
    // Without a minimum, the test would pass if the pattern stopped matching the page.
    EXPECT_GT(places, 10);
    forEachMatch("`((?:src|Core|UI|Submodules|tools|tests|resources)/[\\w/.]+)`", page, [](const auto &path) {
        const QString file = path.captured(1);
        EXPECT_TRUE(QFile::exists(repository + "/" + file) || QFile::exists(repository + "/src/" + file))
            << qPrintable(file);
    });
}
