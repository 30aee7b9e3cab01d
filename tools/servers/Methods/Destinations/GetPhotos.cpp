/*
 * Returns image paths for a JSON list of hotels and places. Each entry gets one answer in the same
 * order, with an empty list of images if its id is unknown.
 */
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

#include <QJsonDocument>

static QVariant getPhotos(const ServerCall &call, World &world)
{
    QVariantList responses;
    // Text that isn't a JSON array gives an empty list, and so an empty response.
    for (const QVariant &each : QJsonDocument::fromJson(call.text("json").toUtf8()).toVariant().toList()) {
        const QVariantMap asked = each.toMap();
        const qint64 id = asked["id"].toLongLong();
        QVariantList images;
        if (asked["type"] == "hotel") {
            const WorldProperty *property = world.property(id);
            // The 0 is never put in a path, because the loop adds nothing without a property.
            const qint64 photo = property ? WorldPhoto::of(*property).front().id : 0;
            for (const char *size : {"square90", "square200", "max600"}) {
                if (property)
                    images += QStringLiteral("/images/hotel/%1/%2.jpg").arg(size).arg(photo);
            }
        } else {
            // Other types aren't told apart: an id that names a district leads to its city's
            // photo, and otherwise it is taken as a city's id.
            const AtlasPlace *district = world.atlas().find(PlaceKind::District, id);
            if (const AtlasPlace *city = world.atlas().find(PlaceKind::City, district ? district->cityId : id))
                images += QStringLiteral("/images/city/max600/%1.jpg").arg(city->id);
        }
        responses += QVariantMap{{"id", id}, {"type", asked["type"]}, {"images", images}};
    }
    return responses;
}
SERVER_METHOD("mobile.getPhotos", getPhotos);
