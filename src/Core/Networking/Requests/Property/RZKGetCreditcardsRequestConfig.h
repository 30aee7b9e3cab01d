#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The cards that properties accept.
class RZKGetCreditcardsRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "resvanas.getCreditcards"; }
    const Fields &fields() const override;

    std::vector<qint64> hotelIds;
    quint8 includeCvcRequired = unset;
    quint8 useDirectPayment = unset;
};
