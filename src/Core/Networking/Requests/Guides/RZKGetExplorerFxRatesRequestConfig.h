#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Exchange rates for the currency converter of the guides.
class RZKGetExplorerFxRatesRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getExplorerFxRates"; }
    const Fields &fields() const override;

    QString language;
    QString bookerCc1;
    QString hotelCc1;
};
