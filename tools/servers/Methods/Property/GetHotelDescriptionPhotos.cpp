/*
 * Lists the published photos of the requested properties as compact tables. The columns are those
 * the call asks for, in its order, and are sent back as data_columns so that a client can read the
 * rows.
 */
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

// A table with one row per photo and one column per requested field.
static QVariant getHotelDescriptionPhotos(const ServerCall &call, World &world)
{
    const QStringList fields = call.list("fields");
    QVariantMap rowsByProperty;
    for (const WorldProperty *property : requestedProperties(call, world)) {
        QVariantList rows;
        for (const WorldPhoto &photo : WorldPhoto::published(*property)) {
            QVariantList row;
            for (const QString &field : fields) {
                // A field other than the two ids is taken as an image size: "url_square60" becomes
                // a path under /images/hotel/square60/. The path is relative, to be joined to
                // url_prefix.
                if (field == "photo_id")
                    row += photo.id;
                else if (field == "room_id")
                    row += photo.roomId;
                else
                    row += QStringLiteral("/images/hotel/%1/%2.jpg").arg(QString(field).remove("url_")).arg(photo.id);
            }
            // The wrapping keeps the row as one element. Adding the bare list would append its
            // cells one by one.
            rows += QVariant(row);
        }
        rowsByProperty.insert(QString::number(property->id), rows);
    }
    return QVariantMap{
        {"url_prefix", call.webURL({})}, {"data_key", "hotel_id"}, {"data_columns", fields}, {"data", rowsByProperty}};
}
SERVER_METHOD("mobile.getHotelDescriptionPhotos", getHotelDescriptionPhotos);
