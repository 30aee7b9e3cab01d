/*
 * Lists downloadable component packages and serves them as ZIP files, with control calls that
 * decide which packages are in force and can damage them on purpose. putComponentInForce reads a
 * package folder, applies the requested fault and stores the archive with its hash in the world's
 * Components state. getMobileComponents turns that state into a list of links, and servePackage
 * answers those links from the same state. Nothing is listed or served until a component has been
 * put in force.
 */
#include "servers/Http/ServerReplies.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include "Platform/Archives/ZipArchive.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QCryptographicHash>
#include <QDirIterator>

namespace {

struct ComponentInForce
{
    // The name the application is told. It differs from the key in `inForce` for the fault
    // "pathInName", while links and lookups keep using the key.
    QString listedName;
    qint64 experimentID = 0, variant = 0;
    QString hash = {};
    QByteArray archive = {}; // null: 404
    bool isInsecure = false;
};

struct Components
{
    QMap<QString, ComponentInForce> inForce;
    qint64 protocolVersion = 1;
};

using PackageFiles = QMap<QString, ZipEntry>;

PackageFiles packageFiles(const QString &component, qint64 package)
{
    const QDir folder(QString("%1/servers/components/%2/%3").arg(AppFolders::resources(), component).arg(package));
    PackageFiles files;
    for (QDirIterator file(folder.path(), QDir::Files, QDirIterator::Subdirectories); file.hasNext();) {
        // Relative paths with their subfolders become the entry names in the archive.
        const QString path = file.next(), name = folder.relativeFilePath(path);
        files.insert(name, {name, readFile(path)});
    }
    return files;
}

QString packageHash(const PackageFiles &files, const QString &fault)
{
    // The map is sorted by name, so the same files give the same hash whatever order the folder is
    // read in. The zero byte separates a name from its content.
    QCryptographicHash hash(QCryptographicHash::Sha256);
    for (const ZipEntry &file : files)
        hash.addData(file.name.toUtf8() + '\0' + file.content);
    // Makes a damaged package differ from the intact one, even where the files are the same, as
    // with "corruptZip".
    hash.addData(fault.toUtf8());
    return hash.result().toHex();
}

// Returns false for an unknown fault.
bool makePackage(ComponentInForce &component, PackageFiles files, const QString &fault)
{
    const auto add = [&](const ZipEntry &entry) { files.insert(entry.name, entry); };
    if (fault == "noLayout")
        files.remove("layout.dat");
    else if (fault == "badLayout")
        files["layout.dat"].content.chop(20);
    else if (fault == "pathInEntry")
        add({"../../../escaped.txt", "outside"});
    else if (fault == "link")
        add({"localization.dat", "/etc/passwd", true});
    else if (fault == "tooLarge")
        add({"padding.dat", QByteArray(12 << 20, '\0')});
    else if (fault == "pathInName")
        component.listedName.prepend("../");
    else if (!QStringList{"", "notFound", "corruptZip", "insecure"}.contains(fault))
        return false;

    // Taken from the files after the faults that alter them, but before the archive is made, so it
    // isn't a checksum of the ZIP file.
    component.hash = packageHash(files, fault);
    component.isInsecure = fault == "insecure";
    // Without an archive the component is still listed, but its link leads to a 404.
    if (fault != "notFound")
        component.archive = zipped(files.values());
    // Cuts off the second half, so the download succeeds but can't be unpacked; a ZIP file has its
    // directory at the end.
    if (fault == "corruptZip")
        component.archive.chop(component.archive.size() / 2);
    return true;
}

QVariant getMobileComponents(const ServerCall &call, World &world)
{
    if (!call.has("device_id") || !call.has("version"))
        return serverFault(ServerFaultCode::MissingArgument, call, "device_id and version are required");
    const Components &components = world.state<Components>();
    QVariantList entries;
    for (const auto &[name, component] : components.inForce.asKeyValueRange()) {
        // The hash is part of the link, so each new content has its own address.
        QUrl url(call.webURL(QString("/components/%1/%2.zip").arg(name, component.hash)));
        if (component.isInsecure)
            url.setScheme("http");
        entries.append(QVariantMap{{"component_name", component.listedName},
                                   {"is_experiment_on", 1},
                                   {"experiment_id", component.experimentID},
                                   {"experiment_tag", "ios_ssv_" + name.toLower()},
                                   {"variant", component.variant},
                                   {"resource_hash", component.hash},
                                   {"resource_url", url.toString()}});
    }
    return QVariantMap{{"version", components.protocolVersion}, {"components", entries}};
}
SERVER_METHOD("mobile.getMobileComponents", getMobileComponents);

ServerReply servePackage(const ServerRequest &request, const ServerCall &, World &world)
{
    // A real file host must never receive the client credentials.
    if (request.headers.contains("authorization"))
        return refusalReply(400, "Unexpected credentials.");
    // The path is /components/<name>/<hash>.zip, and section 2 is the name because section 0 is
    // the empty text before the first slash. An unknown name gives a default component, whose null
    // archive leads to the 404 below.
    const ComponentInForce component = world.state<Components>().inForce.value(request.path.section(u'/', 2, 2));
    // Once a package is replaced by one with another hash, its old link no longer works.
    if (component.archive.isNull() || !request.path.endsWith(component.hash + ".zip"))
        return refusalReply(404, "There is no such package.");
    return {200, "application/zip", component.archive, {}};
}
SERVER_PATH("components", servePackage);

// "name" is a folder of resources/servers/components. Optional: "package" (its subfolder, 1), "variant" (1),
// "experiment_id" (-1 for none), "layout" (replaces layout.dat) and "fault" (see makePackage).
QVariant putComponentInForce(const ServerCall &call, World &world)
{
    const QString name = call.text("name");
    PackageFiles files = packageFiles(name, call.integer("package", 1));
    // Has to precede makePackage, so that the hash covers the new layout and "noLayout" or
    // "badLayout" apply to it.
    if (call.has("layout"))
        files.insert("layout.dat", {"layout.dat", call.text("layout").toUtf8()});
    ComponentInForce component{name, call.integer("experiment_id", 9000), call.integer("variant", 1)};
    if (files.isEmpty() || !makePackage(component, files, call.text("fault")))
        return serverFault(ServerFaultCode::NotFound, call, "No such package or fault");
    // Reached only if the package could be made; after a fault, the one in force before remains. A
    // component of the same name is replaced.
    world.state<Components>().inForce.insert(name, component);
    return QVariantMap{{"resource_hash", component.hash}};
}
SERVER_CONTROL("putComponentInForce", putComponentInForce);

// {"name": ...}
QVariant withdrawComponent(const ServerCall &call, World &world)
{
    // remove() returns how many entries it took out, so 0 means that the name wasn't in force.
    if (!world.state<Components>().inForce.remove(call.text("name")))
        return serverFault(ServerFaultCode::NotFound, call, "That component isn't in force");
    return QVariantMap();
}
SERVER_CONTROL("withdrawComponent", withdrawComponent);

// {"version": 2}
QVariant setComponentsVersion(const ServerCall &call, World &world)
{
    // Changes only the number in the list's response; the components in force stay as they are.
    world.state<Components>().protocolVersion = call.integer("version", 1);
    return QVariantMap();
}
SERVER_CONTROL("setComponentsVersion", setComponentsVersion);

} // namespace
