/*
 * Looks up places by kind and id and returns those that exist, in the order asked. Unknown ones
 * are left out without a fault, so the answer can be shorter than the question.
 */
#include "servers/Methods/PlaceResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

static QVariant getDestinationInfo(const ServerCall &call, World &world)
{
    const QHash<QString, PlaceKind> kinds{{"city", PlaceKind::City},
                                          {"district", PlaceKind::District},
                                          {"region", PlaceKind::Region},
                                          {"airport", PlaceKind::Airport}};
    QVariantList found;
    for (const QString &asked : call.list("type_and_id")) {
        // An entry such as "city|42" splits into the kind "city" and the id 42.
        const auto kind = kinds.constFind(asked.section(u'|', 0, 0));
        // An unknown kind must not be dereferenced, so it becomes a null place and is skipped.
        const AtlasPlace *place =
            kind == kinds.end() ? nullptr : world.atlas().find(*kind, asked.section(u'|', 1).toLongLong());
        if (place)
            found += placeResponse(*place, call, world.atlas());
    }
    return QVariantMap{{"destination_information", QVariantMap{{"%search%", found}}}};
}
SERVER_METHOD("mobile.getDestinationInfo", getDestinationInfo);
