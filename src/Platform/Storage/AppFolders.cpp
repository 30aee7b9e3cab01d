/*
 * Works out where the application keeps its data and finds its bundled resources. The data folders
 * hang off root(), which is asked again on each call, so a new root takes effect at once, whereas
 * the resources folder is looked up once per process.
 */
#include "Platform/Storage/AppFolders.h"

#include "Platform/Storage/FileWriting.h"

#include <QCoreApplication>
#include <QDir>
#include <QStandardPaths>

#include <sys/stat.h>

namespace {

std::mutex rootMutex;
QString setRoot_;

QString folder(const char *name)
{
    const QString path = AppFolders::root() + '/' + QLatin1String(name);
    AppFolders::make(path);
    return path;
}

QString findResources()
{
    if (const QString named = qEnvironmentVariable("RESVANA_RESOURCES"); !named.isEmpty())
        return QDir(named).absolutePath();
    // The search starts in the executable's own folder and ends at the file system's root: from
    // /opt/app/build/bin it can reach /opt/app/resources.
    QDir above(QCoreApplication::applicationDirPath());
    do {
        if (above.exists("resources"))
            return above.filePath("resources");
    } while (above.cdUp());
    return QCoreApplication::applicationDirPath() + "/resources";
}

} // namespace

QString AppFolders::documents()
{
    return folder("Documents");
}

QString AppFolders::applicationSupport()
{
    return folder("Application Support");
}

QString AppFolders::caches()
{
    return folder("Caches");
}

QString AppFolders::temporary()
{
    return folder("tmp");
}

QString AppFolders::resources()
{
    static const QString found = findResources();
    return found;
}

QString AppFolders::root()
{
    {
        // A root that was set wins over the environment variable.
        std::lock_guard guard(rootMutex);
        if (!setRoot_.isEmpty())
            return setRoot_;
    }
    if (const QString named = qEnvironmentVariable("RESVANA_DATA"); !named.isEmpty())
        return QDir(named).absolutePath();
    return QStandardPaths::writableLocation(QStandardPaths::GenericDataLocation) + "/resvana";
}

void AppFolders::setRoot(const QString &root)
{
    std::lock_guard guard(rootMutex);
    setRoot_ = root;
}

bool AppFolders::areTemporary()
{
    std::lock_guard guard(rootMutex);
    return !setRoot_.isEmpty() || !qEnvironmentVariableIsEmpty("RESVANA_DATA");
}

bool AppFolders::make(const QString &folder)
{
    // Parents are made only after ENOENT: if just /a exists, /a/b/c fails at first, make() adds
    // /a/b and the second mkdir adds c. A path that is its own parent ends the recursion.
    if (::mkdir(QFile::encodeName(folder).constData(), 0700) == 0 || errno == EEXIST)
        return true;
    const QString above = QFileInfo(folder).path();
    return errno == ENOENT && above != folder && make(above)
        && ::mkdir(QFile::encodeName(folder).constData(), 0700) == 0;
}

bool AppFolders::excludeFromBackup(const QString &folder)
{
    // Backup programs that honour this tag expect exactly this signature at the start of the file.
    return !replaceFile(folder + "/CACHEDIR.TAG", "Signature: 8a477f597d28d172789f06886806bc55\n");
}
