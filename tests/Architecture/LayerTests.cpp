#include <gtest/gtest.h>

#include <QDirIterator>
#include <QFile>
#include <QRegularExpression>

// Lowest layer first. Paths are matched by prefix.
static const QStringList layers[] = {
    {"Platform/"}, {"Submodules/"}, {"Core/"}, {"UI/"}, {"iPhoneUI/", "iPadUI/"}, {"Shell/"},
};

static int layerOf(const QString &path)
{
    for (int layer = 0; layer < int(std::size(layers)); ++layer) {
        for (const QString &folder : layers[layer]) {
            if (path.startsWith(folder))
                return layer;
        }
    }
    return -1;
}

TEST(LayerTests, NoFileIncludesFromHigherLayer)
{
    static const QRegularExpression include("^\\s*#\\s*include\\s*\"([^\"]+)\"", QRegularExpression::MultilineOption);
    const QString repository = QStringLiteral(REPOSITORY_DIR), submodules = repository + "/Submodules/";
    int includes = 0;
    for (const QString &root : {repository + "/src/", submodules}) {
        QDirIterator files(root, {"*.h", "*.cpp"}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            QFile file(files.next());
            ASSERT_TRUE(file.open(QFile::ReadOnly));
            const QString path = file.fileName().mid(root == submodules ? repository.size() + 1 : root.size());
            const int layer = layerOf(path);
            ASSERT_GE(layer, 0) << qPrintable(path) << " belongs to no layer";
            for (auto found = include.globalMatch(QString::fromUtf8(file.readAll())); found.hasNext(); ++includes) {
                const QString included = found.next().captured(1);
                const bool isInSubmodule = QFile::exists(submodules + included);
                EXPECT_LE(layerOf(isInSubmodule ? "Submodules/" + included : included), layer)
                    << qPrintable(path) << " includes " << qPrintable(included) << " from a higher layer";
                EXPECT_FALSE(path.startsWith("Core/DataModel/") && included.startsWith("Core/Networking/"))
                    << qPrintable(path) << " is a model but includes " << qPrintable(included);
            }
        }
    }
    EXPECT_GT(includes, 0);
}
