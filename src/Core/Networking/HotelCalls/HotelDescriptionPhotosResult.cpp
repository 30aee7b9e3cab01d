#include "Core/Networking/HotelCalls/HotelDescriptionPhotosResult.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/Support/WebURL.h"
#include "Core/Tracking/EventLog.h"
#include "FoundationExtensions/DynamicValue.h"

DescriptionPhotosByHotel parseDescriptionPhotos(const QVariantMap &data, const QString &urlPrefix,
                                                const QStringList &columns, const QStringList &requiredFields)
{
    enum { ID, Full, Thumbnail, HighRes, FieldCount };
    Q_ASSERT(requiredFields.size() == FieldCount);

    QList<qsizetype> positions;
    for (const QString &field : requiredFields)
        positions += columns.indexOf(field);
    if (positions.contains(-1)) {
        EventLog::skrell("getHotelDescriptionPhotos_XML_parse_columns_failed");
        return {};
    }

    DescriptionPhotosByHotel results;
    for (const auto &[hotelID, hotel] : data.asKeyValueRange()) {
        HotelDescriptionPhotosResult &photos = results[hotelID.toLongLong()];
        for (const QVariant &entry : hotel.toList()) {
            const QVariantList row = entry.toList();
            // With extra columns in the response, a position may lie beyond the row.
            const auto cell = [&](int field) { return row.value(positions[field]); };
            const auto id = numberValue<qint64>(cell(ID));
            if (row.size() != FieldCount || !id || !isText(cell(Full)) || !isText(cell(Thumbnail)))
                continue;
            const auto photo = [&](int size) {
                return PhotoURL{*id, webURL(QUrl(urlPrefix + cell(size).toString())), hotelID, {}};
            };
            photos.pictureFullURLs.push_back(photo(Full));
            photos.picture60URLs.push_back(photo(Thumbnail));
            photos.pictureHighResURLs.push_back(photo(isText(cell(HighRes)) ? HighRes : Full));
        }
    }
    return results;
}

void appendPhotos(Hotel &hotel, const HotelDescriptionPhotosResult &photos)
{
    const PhotoURL main = mainPicture60URL(hotel);
    appendPictures(hotel.pictureFullURLs, photos.pictureFullURLs, main);
    appendPictures(hotel.picture60URLs, photos.picture60URLs);
    appendPictures(hotel.pictureHighResURLs, photos.pictureHighResURLs, main);
}
