#include "Core/Networking/Requests/Property/RZKGetHotelDescriptionPhotosRequestConfig.h"

RZKGetHotelDescriptionPhotosRequestConfig::RZKGetHotelDescriptionPhotosRequestConfig(
    const QStringList &requiredFields, const std::vector<qint64> &hotelIds)
    : requiredFields(requiredFields), hotelIds(hotelIds)
{
}

const Fields &RZKGetHotelDescriptionPhotosRequestConfig::fields() const
{
    using Self = RZKGetHotelDescriptionPhotosRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("fields", &Self::requiredFields),
        field("hotel_ids", &Self::hotelIds),
    });
    return table;
}
