/*
 * Keeps the source tree layered: a file may include files from its own floor or a lower one. The
 * test walks src and Submodules, takes each file's floor from its folder, and compares it with the
 * floor of each quoted include. Includes in angle brackets are not matched.
 */
#include <gtest/gtest.h>

#include <QDirIterator>
#include <QFile>
#include <QRegularExpression>

// The lowest floor first. A path belongs to the folder that it begins with.
static const QStringList floors[] = {
    {"Platform/"}, {"Submodules/"}, {"Core/"}, {"UI/"}, {"iPhoneUI/", "iPadUI/"}, {"Shell/"},
};

static int floorOf(const QString &path)
{
    for (int floor = 0; floor < int(std::size(floors)); ++floor) {
        for (const QString &folder : floors[floor]) {
            if (path.startsWith(folder))
                return floor;
        }
    }
    // An included path on no floor gets -1 and passes the comparison, whereas a scanned file on no
    // floor ends the test.
    return -1;
}

TEST(FloorsTests, NoIncludeRunsUpwards)
{
    static const QRegularExpression include("^\\s*#\\s*include\\s*\"([^\"]+)\"", QRegularExpression::MultilineOption);
    const QString house = QStringLiteral(HOUSE), submodules = house + "/Submodules/";
    int includes = 0;
    for (const QString &root : {house + "/src/", submodules}) {
        QDirIterator files(root, {"*.h", "*.cpp"}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            QFile file(files.next());
            ASSERT_TRUE(file.open(QFile::ReadOnly));
            // Files in Submodules keep that folder in their path, since floors lists it, while
            // files in src lose the whole root.
            const QString path = file.fileName().mid(root == submodules ? house.size() + 1 : root.size());
            const int floor = floorOf(path);
            ASSERT_GE(floor, 0) << qPrintable(path) << " stands on no floor";
            for (auto found = include.globalMatch(QString::fromUtf8(file.readAll())); found.hasNext(); ++includes) {
                const QString included = found.next().captured(1);
                const bool isInSubmodule = QFile::exists(submodules + included);
                EXPECT_LE(floorOf(isInSubmodule ? "Submodules/" + included : included), floor)
                    << qPrintable(path) << " includes " << qPrintable(included) << " from a floor above it";
            }
        }
    }
    EXPECT_GT(includes, 0);
}
