#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

// "/hotel/<country>/<ID>.html" or "/hotel/<country>/<ID>.<language>.html", to which shared properties link
static ServerReply servePropertyPage(const ServerRequest &request, const ServerCall &call, World &world)
{
    const QStringList name = request.path.section(u'/', -1).split(u'.');
    const WorldProperty *property = world.property(name.first().toLongLong());
    if (!property)
        return refusalReply(404, "There is no such property.");
    const QString language = name.size() > 2 ? name[1] : browserLanguage(request);
    const QString photo = photoURL(WorldPhoto::of(*property).front().id, "max600", call);
    return webPage(property->name(), property->address() + ", " + world.atlas().name(property->city->place(), language),
                   openInApplication("resvana://hotel/" + QString::number(property->id), language)
                       + "<img width=\"100%\" src=\"" + photo.toHtmlEscaped() + "\">");
}
SERVER_PATH("hotel", servePropertyPage);

// "/apps.html", to which a recommendation of the application links
static ServerReply serveApplicationPage(const ServerRequest &request, const ServerCall &, World &)
{
    const QString language = browserLanguage(request);
    return webPage(phrase("page_apps_title", language), phrase("page_apps_text", language),
                   openInApplication("resvana://search", language));
}
SERVER_PATH("apps", serveApplicationPage);
