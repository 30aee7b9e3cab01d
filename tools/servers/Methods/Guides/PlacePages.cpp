/*
 * Serves a small web page for a place of a guide or for a way to get around. The name before the
 * first dot of the file is tried as a place's number first, then as the end of a phrase key. A
 * name that matches neither gets a 404.
 */
#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/Guides/WorldGuide.h"
#include "servers/World/World.h"

// A guide links to the web pages of its places and of the ways to get around: /places/<place>.<language>.html
static ServerReply servePlacePage(const ServerRequest &request, const ServerCall &call, World &world)
{
    // "/places/12.nl.html" gives the name "12" and the language "nl".
    const QString file = request.path.section(u'/', -1), name = file.section(u'.', 0, 0);
    const QString language = file.section(u'.', 1, 1);
    // A name that isn't a number reads as 0 here and goes on to the phrases below if no place has
    // that number.
    const WorldGuide *guide = world.guide(WorldGuide::cityOfPlace(name.toLongLong()));
    if (const GuidePlace *place = guide ? guide->place(name.toLongLong()) : nullptr) {
        const QList<qint64> photos = place->photoIds();
        const QString picture = photos.isEmpty()
            ? QString()
            : "<p><img src=\"" + call.webURL(u'/' + guidePhotoPath(photos.first(), true)) + "\">";
        return webPage(place->name, place->address, picture);
    }
    if (const QString way = phrase("guide_by_" + name, language); !way.isEmpty())
        return webPage(way, phrase("guide_riding", language));
    return refusalReply(404, "There is no such place.");
}
SERVER_PATH("places", servePlacePage);
