#pragma once

#include "Core/DataModel/Prices/Deal.h"

#include <QString>

class Hotel;

// How current a property's offers are.
struct PriceFreshness
{
    bool hasAvailability = false;  // the offers of the current load have arrived
    bool datesHaveChanged = false; // until they do, the known price is for other dates
    bool isLoading = true;
};

// What a property's page says about its availability and lowest price.
struct HotelPriceSummary
{
    static HotelPriceSummary of(const Hotel &hotel, const PriceFreshness &freshness);

    QString headline;
    QString price; // empty if it is unknown or outdated
    bool isDiscountFromRackRate = false;
    QString stay;
    bool isAvailable = false, isSoldOut = false; // both false until the offers have arrived
    bool awaitsPrice = false;
    DealType deal = DealType::None;
    bool showsLumaroDeal = false;
    bool isFlashDeal = false;
    bool hasFreeCancellation = false;
    int salePercentage = 0; // 0 for no sale tag
};
