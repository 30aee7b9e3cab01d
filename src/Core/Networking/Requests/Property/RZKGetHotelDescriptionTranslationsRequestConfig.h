#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetHotelDescriptionTranslationsRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "resvanas.getHotelDescriptionTranslations"; }
    const Fields &fields() const override;

    quint8 bbBusinessDescription = unset;
    QStringList requiredFields;
    std::vector<qint64> hotelIds;
    QStringList includeDescriptionExtraLines;
    QStringList languagecodes;
    quint8 separateExtraLines = unset;
    quint8 supportsPolicies = unset;
};
