/*
 * Serves the offline maps, walking graphs and picture archives of guides, and the maps and graphs
 * around single properties. Both handlers wrap the request in a Download, work out the area or
 * guide from the path and call one of its methods, which either refuses or hands a recipe for the
 * content to the world's files. The reply goes out through the Finish callback once the file is
 * there. A spoiling set for the path can turn the reply into a missing or broken file.
 */
#include "Platform/Archives/ZipArchive.h"
#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Guides/GuidePictures.h"
#include "servers/Methods/Guides/SpoiledFiles.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/Guides/WorldGuide.h"
#include "servers/World/Streets/OfflineMaps.h"
#include "servers/World/Streets/Shapes.h"
#include "servers/World/World.h"
#include "servers/World/WorldFiles.h"
#include "servers/World/WorldProperty.h"

// What the application downloads to work without a connection.
namespace {

using Finish = std::function<void(ServerReply)>;

// One request for a file. Making the file takes a while the first time.
class Download
{
public:
    // path_ loses its leading slash and is then used to look up the spoiling, so it has to stay
    // declared before spoiling_.
    Download(const ServerRequest &request, World &world, Finish finish)
        : world_(world), finish_(std::move(finish)), path_(request.path.sliced(1)), spoiling_(spoilingOf(path_, world))
    {
    }

    void refuse() const { finish_(refusalReply(404, "There is no such file.")); }

    void sendTiles(const QString &name, const QRectF &area) const
    {
        send("application/vnd.sqlite3", path_,
             [area, name](StreetNetwork &streets) { return offlineTiles(streets, area, name); });
    }

    void sendGraph(const QString &name, const QRectF &area) const
    {
        const bool isJoined = spoiling_ != Spoiling::Unjoined;
        // The unjoined graph differs in content, so it gets a name of its own and can't be
        // mistaken for the joined one.
        send(zipType, isJoined ? path_ : path_ + " unjoined", [area, name, isJoined](StreetNetwork &streets) {
            return zipped({{name + ".json", walkingGraph(streets, area, isJoined)}});
        });
    }

    // The same for each device.
    void sendPictures(const WorldGuide &guide) const
    {
        // The name stops after the city: guides/12/iphone.zip and guides/12/ipad.zip both become
        // guides/12 and share one archive.
        send(zipType, path_.section(u'/', 0, 1),
             [pictures = picturesOf(guide)](StreetNetwork &) { return pictureArchive(pictures); });
    }

private:
    static constexpr const char *zipType = "application/zip";

    void send(const char *type, const QString &name, std::function<QByteArray(StreetNetwork &)> content) const
    {
        // Checked first, so that no file is made just to be refused.
        if (spoiling_ == Spoiling::Missing) {
            refuse();
            return;
        }
        // The callback holds copies of what it needs, so it doesn't depend on this Download still
        // existing. Spoiling changes only its own copy of the finished file, and the status stays
        // 200, so the application can notice the damage only from the content.
        world_.files().make(name, std::move(content), [type, spoiling = spoiling_, finish = finish_](QByteArray file) {
            if (spoiling == Spoiling::Damaged)
                file.truncate(file.size() / 2);
            else if (spoiling == Spoiling::Escaping)
                file = zipped({{"../../escaped.json", "{}"}});
            else if (spoiling == Spoiling::Unrelated)
                file = zipped({{"readme.txt", "The file is missing."}});
            finish({200, type, file, {}});
        });
    }

    World &world_;
    const Finish finish_;
    const QString path_;
    const Spoiling spoiling_;
};

// /guides/<city>/iphone.zip, ipad.zip, ipad_retina.zip, map.mbtiles and map.json.zip
void serveGuideFile(const ServerRequest &request, World &world, Finish finish)
{
    const Download download(request, world, std::move(finish));
    // The leading slash makes section 0 empty: /guides/12/map.mbtiles has the city 12 in section 2
    // and the file name in section 3.
    const QString city = request.path.section(u'/', 2, 2), file = request.path.section(u'/', 3);
    const WorldGuide *guide = world.guide(city.toLongLong());
    if (guide && file == u"map.mbtiles")
        download.sendTiles(city, guide->area());
    else if (guide && file == u"map.json.zip")
        download.sendGraph(city, guide->area());
    else if (guide && QStringList{"iphone.zip", "ipad.zip", "ipad_retina.zip"}.contains(file))
        download.sendPictures(*guide);
    else
        download.refuse();
}
SERVER_FILE("guides", serveGuideFile);

// The surroundings of a property: /wayfinder/<property>.mbtiles and .json.zip
void serveSurroundings(const ServerRequest &request, World &world, Finish finish)
{
    constexpr double radius = 1500; // metres
    const Download download(request, world, std::move(finish));
    // The type is all that follows the first dot, so 123.json.zip splits into 123 and json.zip.
    const QString file = request.path.section(u'/', 2), id = file.section(u'.', 0, 0), type = file.section(u'.', 1);
    const WorldProperty *property = world.property(id.toLongLong());
    if (!property) {
        download.refuse();
        return;
    }
    const QPointF middle = Shapes::pointFor({property->latitude, property->longitude});
    // The radius is turned from metres into the units of the map at this very place before the
    // square is drawn.
    const QRectF area = Shapes::squareAround(middle, radius * Shapes::metreAt(middle));
    if (type == u"mbtiles")
        download.sendTiles(id, area);
    else if (type == u"json.zip")
        download.sendGraph(id, area);
    else
        download.refuse();
}
SERVER_FILE("wayfinder", serveSurroundings);

} // namespace
