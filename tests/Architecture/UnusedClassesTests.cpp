/*
 * Compares the remark in each header with how the header is really reached. Includes turns all
 * include lines into a graph and walks it from the shell and the Install.cpp files, once without
 * the catalogue and once with it. A header found by the first walk must carry no remark, one found
 * only by the second must say so, and the rest must say that they are not used yet.
 */
#include "Architecture/RepositoryFiles.h"

namespace {

bool isPartOfCatalogue(const QString &path)
{
    return path.contains("/DeveloperTools/") || (path.contains("/Catalogue/") && !path.startsWith("Core/"));
}

// What the application contains, found by following the includes from the shell and the installed features. A source
// file belongs to the first header that it includes.
class Includes
{
public:
    Includes()
    {
        QString previous;
        forEachInclude([&](const QString &path, const QString &included) {
            // This reference must be used up before the insertion below, which may move the
            // entries of the hash.
            QStringList &parts = uses_[included];
            // Pairs of one file arrive in a row, so a new path marks its first include. The edge
            // from header to source lets the walk go on into the implementation.
            if (path.endsWith(".cpp") && path != previous)
                parts << path;
            uses_[path] << included;
            previous = path;
        });
    }

    QStringList files() const { return uses_.keys(); }

    QSet<QString> reached(bool withCatalogue) const
    {
        QSet<QString> reached;
        QStringList left;
        for (const QString &path : files()) {
            if (path.startsWith("Shell/") || path.endsWith("/Install.cpp"))
                left << path;
        }
        while (!left.isEmpty()) {
            const QString path = left.takeLast();
            // Leaving out a catalogue page also leaves out what is reachable through it alone.
            if (reached.contains(path) || (!withCatalogue && isPartOfCatalogue(path)))
                continue;
            reached << path;
            left << uses_[path];
        }
        return reached;
    }

private:
    QHash<QString, QStringList> uses_;
};

std::string markIn(const QString &header)
{
    const QString folder = header.startsWith("Submodules/") ? "/" : "/src/";
    // Joins wrapped comments, so that "only in" and "// the catalogue." on two lines are still
    // recognized.
    static const QRegularExpression lineBreak("\\s+(// )?");
    const QString content = contentOf(repository + folder + header).replace(lineBreak, " ");
    return content.contains("only in the catalogue.") ? "only in the catalogue"
        : content.contains("Not used yet.")           ? "not used yet"
                                                      : "used";
}

} // namespace

// Otherwise a newcomer edits one and wonders why no screen changes. The platform is complete on purpose.
TEST(UnusedClassesTests, HeadersSayWhenNoScreenUsesThem)
{
    const Includes includes;
    const QSet<QString> used = includes.reached(false), shown = includes.reached(true);
    // If the walk broke off early, headers marked as unused would still agree with it.
    EXPECT_GT(used.size(), 1000);
    for (const QString &path : includes.files()) {
        if (!path.endsWith(".h") || path.startsWith("Platform/") || isPartOfCatalogue(path))
            continue;
        EXPECT_EQ(markIn(path),
                  used.contains(path)        ? "used"
                      : shown.contains(path) ? "only in the catalogue"
                                             : "not used yet")
            << qPrintable(path);
    }
}
