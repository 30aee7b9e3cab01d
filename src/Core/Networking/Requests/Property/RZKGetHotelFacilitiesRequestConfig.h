#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetHotelFacilitiesRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "resvanas.getHotelFacilities"; }
    const Fields &fields() const override;

    QStringList requiredFields;
    quint8 filterFacilities = unset;
    std::vector<qint64> hotelIds;
    quint8 includeCommonRoomFacilities = unset;
    quint8 returnNewFacilityTypes = unset;
    quint8 useNewCode = unset;
};
