/*
 * Keeps, as state of the world, which downloads a test wants spoiled and how. The control command
 * writes an entry, and code that serves files or guide records asks for it by path.
 */
#include "servers/Methods/Guides/SpoiledFiles.h"

#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

namespace {

// In the order of the enumeration.
const QStringList spoilings{"", "unlisted", "missing", "damaged", "escaping", "unrelated", "unjoined"};

struct SpoiledFiles
{
    QHash<QString, Spoiling> byPath;
};

// {"path": "guides/-1456928/map.mbtiles", "how": one of the names above}
QVariant spoilFile(const ServerCall &call, World &world)
{
    // The position in the list becomes the enumeration's value: "missing" is at 2, as is
    // Spoiling::Missing. A change to one order needs the same change to the other.
    const qsizetype how = spoilings.indexOf(call.text("how"));
    if (how < 0)
        return serverFault(ServerFaultCode::NotFound, call, "how is one of " + spoilings.join(' '));
    world.state<SpoiledFiles>().byPath[call.text("path")] = Spoiling(how);
    return QVariantMap{{"ok", 1}};
}
SERVER_CONTROL("spoilFile", spoilFile);

} // namespace

Spoiling spoilingOf(const QString &path, World &world)
{
    // A path without an entry gives the zero value, Spoiling::None.
    return world.state<SpoiledFiles>().byPath.value(path);
}

void omitUnlistedFiles(QVariantMap &guideRecord, World &world)
{
    // Both keys are written back, so a record that lacked one ends up with an empty map there.
    for (const char *key : {"b_image_zip", "b_maps"}) {
        QVariantMap paths = guideRecord[key].toMap();
        paths.removeIf(
            [&](const auto &entry) { return spoilingOf(entry.value().toString(), world) == Spoiling::Unlisted; });
        guideRecord[key] = paths;
    }
}
