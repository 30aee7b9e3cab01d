#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The response is a table with one column for each requested field.
class RZKGetHotelDescriptionPhotosRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetHotelDescriptionPhotosRequestConfig(const QStringList &requiredFields, const std::vector<qint64> &hotelIds);
    QString receiver() const override { return "mobile.getHotelDescriptionPhotos"; }
    const Fields &fields() const override;

    QStringList requiredFields;
    std::vector<qint64> hotelIds;
};
