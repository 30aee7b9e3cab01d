/*
 * Checks the include lines of the repository against two sets of rules. The first test ranks the
 * including and the included file by folder prefix and forbids includes that point upwards. The
 * second reads the CMakeLists.txt files into a graph of modules and demands that a module links,
 * directly or through others, each module whose headers it includes. Both get their pairs of files
 * from forEachInclude.
 */
#include "Architecture/RepositoryFiles.h"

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
    // As -1 is below each real layer, an included file outside the layers passes the comparison,
    // while an including file there is reported.
    return -1;
}

TEST(LayerTests, NoFileIncludesFromHigherLayer)
{
    int includes = 0;
    forEachInclude([&](const QString &path, const QString &included) {
        ++includes;
        const int layer = layerOf(path);
        EXPECT_GE(layer, 0) << qPrintable(path) << " belongs to no layer";
        EXPECT_LE(layerOf(included), layer)
            << qPrintable(path) << " includes " << qPrintable(included) << " from a higher layer";
        EXPECT_FALSE(path.startsWith("Core/DataModel/") && included.startsWith("Core/Networking/"))
            << qPrintable(path) << " is a model but includes " << qPrintable(included);
    });
    EXPECT_GT(includes, 0);
}

namespace {

// The modules, as their CMakeLists.txt files declare them.
class Modules
{
public:
    Modules()
    {
        // The list after USES ends before TESTS_USE, so what only the tests link doesn't count as
        // linked by the module.
        static const QRegularExpression declaration("add_module\\((\\w+)([^)]*)\\)"),
            uses("\\bUSES\\s+((?:(?!TESTS_USE)[\\w:]+\\s*)*)"), features("install_features\\(\\w+([^)]*)\\)");
        for (const QString &root : {repository + "/src/", repository + "/Submodules/"}) {
            QDirIterator files(root, {"CMakeLists.txt"}, QDir::Files, QDirIterator::Subdirectories);
            while (files.hasNext()) {
                const QString path = files.next();
                const QString content = contentOf(path);
                const auto module = declaration.match(content);
                if (!module.hasMatch())
                    continue;
                // Brings the folder into the form that forEachInclude reports: "src/UI/Navigation"
                // becomes "UI/Navigation", whereas folders in Submodules keep their prefix.
                const QString folder = path.mid(repository.size() + 1).section('/', 0, -2);
                byFolder_[folder.startsWith("src/") ? folder.mid(4) : folder] = module.captured(1);
                // Installed features count as links too, though they are declared outside
                // add_module.
                const QString used = uses.match(module.captured(2)).captured(1) + features.match(content).captured(1);
                uses_[module.captured(1)] = used.simplified().split(' ', Qt::SkipEmptyParts);
            }
        }
    }

    QString moduleOf(const QString &path) const
    {
        // Climbs from the file's own folder, so the innermost module wins. For
        // "UI/Navigation/Routes/A.h" it tries "UI/Navigation/Routes", "UI/Navigation" and then
        // "UI". An empty result means that no module holds the file.
        for (QString folder = path.section('/', 0, -2); !folder.isEmpty(); folder = folder.section('/', 0, -2)) {
            if (const auto found = byFolder_.find(folder); found != byFolder_.end())
                return *found;
        }
        return {};
    }

    // The module itself and all that it links, directly or not.
    const QSet<QString> &linkedBy(const QString &module)
    {
        if (const auto found = linked_.constFind(module); found != linked_.cend())
            return *found;
        QSet<QString> linked{module};
        for (QStringList left = uses_[module]; !left.isEmpty();) {
            const QString next = left.takeLast();
            // A module is expanded once only, so the loop ends even if modules use each other in a
            // circle.
            if (!linked.contains(next)) {
                linked += next;
                // Names that no add_module declares have no entry and add nothing further.
                left += uses_[next];
            }
        }
        // The reference points into the hash, and a later call may insert and move its entries.
        // Use it before calling again.
        return *linked_.insert(module, linked);
    }

private:
    QHash<QString, QString> byFolder_;
    QHash<QString, QStringList> uses_;
    QHash<QString, QSet<QString>> linked_;
};

} // namespace

// Otherwise a test of the module alone may fail to link.
TEST(LayerTests, EachModuleLinksWhatItIncludes)
{
    Modules modules;
    int includes = 0;
    forEachInclude([&](const QString &path, const QString &included) {
        const QString user = modules.moduleOf(path), used = modules.moduleOf(included);
        // Files outside all modules and includes within one module need no link.
        if (user.isEmpty() || used.isEmpty() || user == used)
            return;
        ++includes;
        EXPECT_TRUE(modules.linkedBy(user).contains(used))
            << qPrintable(path) << " includes " << qPrintable(included) << ", but " << qPrintable(user)
            << " doesn't link " << qPrintable(used);
    });
    EXPECT_GT(includes, 0);
}
