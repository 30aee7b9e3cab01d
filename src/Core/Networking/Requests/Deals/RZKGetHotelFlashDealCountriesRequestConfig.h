#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetHotelFlashDealCountriesRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "resvanas.getHotelFlashDealCountries"; }
};
