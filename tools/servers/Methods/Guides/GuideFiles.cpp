/*
 * Serves guide archives, maps and walking graphs, the maps around properties, and small web pages
 * for places and operators. The file handlers read the guide or property from the path and let the
 * world's files make the content, which then reaches the client through the Finish callback.
 * SpoiledGuides, kept in the world's state, connects three parts: spoilGuide writes it,
 * serveGuideFile answers with a broken or missing file because of it, and omitSpoiledPaths removes
 * unlisted downloads from a guide's record.
 */
#include "Platform/Archives/ZipArchive.h"
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/Methods/Guides/SpoiledGuides.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/Photos/PaintedScene.h"
#include "servers/World/Streets/OfflineMaps.h"
#include "servers/World/Streets/Shapes.h"
#include "servers/World/World.h"
#include "servers/World/WorldCity.h"
#include "servers/World/WorldFiles.h"

#include <QBuffer>

#include <latch>

namespace {

// By guide and kind of file ("images", "map" or "routing"): "unlisted", "missing", "damaged" or "escaping".
struct SpoiledGuides
{
    QMap<std::pair<qint64, QString>, QString> files;
};

const ServerReply missingFile{404, "text/plain", "There is no such file.", {}};

// The id becomes the file name in the archive, and the two byte arrays stay empty until
// paintPicture fills them.
struct GuidePicture
{
    qint64 id;
    WorldPhoto photo;
    bool isPortrait; // only needed small
    QByteArray large = {}, small = {};
};

// Collects the city's photos first, then those of each place. Nothing is painted yet, so this is
// quick enough to do before the file is requested from the world's files.
std::vector<GuidePicture> picturesOf(const WorldGuide &guide)
{
    std::vector<GuidePicture> pictures;
    const auto add = [&](qint64 id, bool isPortrait = false) {
        // value() throws if the guide has no photo for an id that it lists.
        pictures.push_back({id, guide.photo(id).value(), isPortrait});
    };
    for (const qint64 id : guide.cityPhotoIds())
        add(id);
    for (const GuidePlace &place : guide.places()) {
        for (const qint64 id : place.photoIds())
            add(id);
        // Only secrets have a contributor, whose portrait follows the photos of the place.
        if (place.kind == GuidePlace::Secret)
            add(place.contributorPhotoId(), true);
    }
    return pictures;
}

// The buffer needs no open() here, as saving an image opens a closed device for writing.
QByteArray jpegOf(const QImage &image)
{
    constexpr int quality = 82;
    QBuffer jpeg;
    image.save(&jpeg, "jpg", quality);
    return jpeg.data();
}

void paintPicture(GuidePicture &picture)
{
    constexpr QSize largeSize(1080, 540), smallSize(360, 360);
    if (picture.isPortrait) {
        picture.small = jpegOf(paintedScene(picture.photo, smallSize));
        return;
    }
    const QImage large = paintedScene(picture.photo, largeSize);
    // The middle square of 1080x540 starts at x = (1080 - 540) / 2 = 270 and is 540 wide. Cutting
    // it from the large picture means that the scene is painted once and both sizes match.
    const QRect middle((large.width() - large.height()) / 2, 0, large.height(), large.height());
    picture.large = jpegOf(large);
    picture.small = jpegOf(large.copy(middle).scaled(smallSize, Qt::IgnoreAspectRatio, Qt::SmoothTransformation));
}

QByteArray pictureArchive(std::vector<GuidePicture> pictures)
{
    // One count for each picture. With no pictures the latch starts at 0 and the wait returns at
    // once.
    std::latch painted(std::ssize(pictures));
    for (GuidePicture &picture : pictures) {
        // Each task writes to its own element only, so no lock is needed, but the vector must not
        // grow or shrink while they run.
        DispatchQueue::background().async([&] {
            paintPicture(picture);
            painted.count_down();
        });
    }
    // The tasks refer to the local pictures and latch, so the function must not go on or return
    // before the last one is done. This blocks the calling thread.
    painted.wait();
    QList<ZipEntry> entries;
    // Packed in the order of the vector, whichever task finished first. An ordinary picture gives
    // two entries and a portrait one.
    for (const GuidePicture &picture : pictures) {
        if (!picture.isPortrait)
            entries += {guidePhotoPath(picture.id, true), picture.large};
        entries += {guidePhotoPath(picture.id, false), picture.small};
    }
    return zipped(entries);
}

using Finish = std::function<void(ServerReply)>;

void serveTiles(const QString &name, const QRectF &area, World &world, const Finish &finish)
{
    // The recipe and the callback capture by value, so they don't rely on the handler's variables.
    world.files().make(
        name + ".mbtiles", [area, name](StreetNetwork &streets) { return offlineTiles(streets, area, name); },
        [finish](const QByteArray &file) {
            finish({200, "application/vnd.sqlite3", file, {}});
        });
}

// The entry is passed apart from the name, since they differ for properties: the file "property
// 12" holds "12.json".
void serveGraph(const QString &name, const QString &entry, const QRectF &area, World &world, const Finish &finish)
{
    world.files().make(
        name + ".json.zip",
        [area, entry](StreetNetwork &streets) {
            return zipped({{entry, walkingGraph(streets, area)}});
        },
        [finish](const QByteArray &file) {
            finish({200, "application/zip", file, {}});
        });
}

// Anything but "missing" and "escaping" gets a reply with status 200 whose body can't be unpacked.
ServerReply spoiled(const QString &how)
{
    if (how == u"missing")
        return missingFile;
    if (how == u"escaping")
        return {200, "application/zip", zipped({{"../../escaped.json", "{}"}}), {}};
    return {200, "application/zip", "This isn't an archive.", {}};
}

// /guides/<city>/iphone.zip, ipad.zip, ipad_retina.zip, map.mbtiles and map.json.zip
void serveGuideFile(const ServerRequest &request, World &world, Finish finish)
{
    // Without empty parts, /guides/12/map.mbtiles has the city at 1 and the file at 2. value()
    // gives an empty string for a part that isn't there, which ends in the 404 below.
    const QStringList path = request.path.split(u'/', Qt::SkipEmptyParts);
    const WorldGuide *guide = world.guide(path.value(1).toLongLong());
    const QString file = path.value(2);
    const bool isArchive = QStringList{"iphone.zip", "ipad.zip", "ipad_retina.zip"}.contains(file);
    const QString kind = isArchive ? "images"
        : file == u"map.mbtiles"   ? "map"
        : file == u"map.json.zip"  ? "routing"
                                   : "";
    if (!guide || kind.isEmpty()) {
        finish(missingFile);
        return;
    }
    // Built from the guide's id and not from the text of the path, so 12 and 012 lead to the same
    // file.
    const QString name = QString::number(guide->city().id);
    // Looked up before anything is made. No entry and an entry of "" both mean that the file is
    // served as usual.
    if (const auto how = world.state<SpoiledGuides>().files.value({guide->city().id, kind}); !how.isEmpty())
        finish(spoiled(how));
    else if (kind == u"map")
        serveTiles(name, guide->area(), world, finish);
    else if (kind == u"routing")
        serveGraph(name, name + ".json", guide->area(), world, finish);
    else
        world.files().make(
            name + ".zip", [pictures = picturesOf(*guide)](StreetNetwork &) { return pictureArchive(pictures); },
            [finish](const QByteArray &archive) {
                finish({200, "application/zip", archive, {}});
            });
}
SERVER_FILE("guides", serveGuideFile);

// The surroundings of a property: /wayfinder/<property>.mbtiles and .json.zip
void serveSurroundings(const ServerRequest &request, World &world, Finish finish)
{
    constexpr double radius = 1500; // metres
    const QString file = request.path.section(u'/', -1);
    const WorldProperty *property = world.property(file.section(u'.', 0, 0).toLongLong());
    if (!property) {
        finish(missingFile);
        return;
    }
    const QPointF middle = Shapes::pointFor({property->latitude, property->longitude});
    const QRectF area = Shapes::squareAround(middle, radius * Shapes::metreAt(middle));
    // The prefix keeps the files of property 12 apart from those of a guide whose city has the id
    // 12.
    const QString id = QString::number(property->id), name = "property " + id;
    if (file.endsWith(".mbtiles"))
        serveTiles(name, area, world, finish);
    else if (file.endsWith(".json.zip"))
        serveGraph(name, id + ".json", area, world, finish);
    else
        finish(missingFile);
}
SERVER_FILE("wayfinder", serveSurroundings);

// {"ufi": ..., "file": "images", "map" or "routing", "how": "unlisted", "missing", "damaged", "escaping" or ""}
QVariant spoilGuide(const ServerCall &call, World &world)
{
    if (!world.guide(call.integer("ufi")))
        return serverFault(ServerFaultCode::NotFound, call, "this city has no guide");
    // A later call for the same city and kind replaces the earlier one, and "" makes the file
    // whole again.
    world.state<SpoiledGuides>().files[{call.integer("ufi"), call.text("file")}] = call.text("how");
    return QVariantMap{{"success", true}};
}
SERVER_CONTROL("spoilGuide", spoilGuide);

// The web page of a place or an operator: /places/<place>.<language>.html
ServerReply servePlacePage(const ServerRequest &request, const ServerCall &, World &world)
{
    const QString file = request.path.section(u'/', -1), place = file.section(u'.', 0, 0);
    const QString language = file.section(u'.', 1, 1);
    // These phrases serve the page of an operator, whose name isn't a number. For a place both are
    // replaced below.
    QString title = phrase("guide_by_" + place, language), text = phrase("guide_riding", language);
    if (const qint64 id = place.toLongLong()) {
        // The thousands of a place's id give the position of its city, counted from 1: 3007 / 1000
        // - 1 = 2, the third city. A position outside the list gives a default id.
        const qsizetype number = id / 1000 - 1;
        const WorldGuide *guide = world.guide(WorldGuide::cityIds().value(number));
        const auto found =
            guide ? std::ranges::find(guide->places(), id, &GuidePlace::id) : decltype(guide->places().end())();
        // The guide has to be tested first, because without one the iterator belongs to no list.
        if (!guide || found == guide->places().end())
            return missingFile;
        title = found->name;
        text = found->address;
    }
    if (title.isEmpty())
        return missingFile;
    // Names may contain characters such as & or <, hence the escaping. Passing both texts to a
    // single arg() keeps a "%2" inside a title from being replaced.
    const QString html =
        QString("<title>%1</title><h1>%1</h1><p>%2</p>").arg(title.toHtmlEscaped(), text.toHtmlEscaped());
    return {200, "text/html; charset=utf-8", html.toUtf8(), {}};
}
SERVER_PATH("places", servePlacePage);

} // namespace

void omitSpoiledPaths(QVariantMap &record, const WorldGuide &guide, World &world)
{
    // Other kinds of spoiling leave the address in the record, so that the download is tried and
    // then goes wrong.
    const auto isUnlisted = [&](const char *file) {
        return world.state<SpoiledGuides>().files.value({guide.city().id, file}) == u"unlisted";
    };
    if (isUnlisted("images"))
        record.remove("b_image_zip");
    QVariantMap maps = record["b_maps"].toMap();
    if (isUnlisted("map"))
        maps.remove("b_map_download_url");
    if (isUnlisted("routing"))
        maps.remove("b_routing_map_download_url");
    // maps is a copy of the nested map, so the changes count only once it is put back.
    record["b_maps"] = maps;
}
