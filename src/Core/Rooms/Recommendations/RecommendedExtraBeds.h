#pragma once

#include "Core/Support/CurrencyCode.h"

class Hotel;

// The extra beds or baby cots that a property's recommended rooms need.
struct RecommendedExtraBeds
{
    enum class Kind { Beds, BabyCots };

    // For one offer, or for the whole recommendation if the ID is empty.
    RecommendedExtraBeds(const Hotel &hotel, Kind kind, const QString &blockId = {});

    Kind kind;
    CurrencyCode currency;
    int count = 0;
    double totalPrice = 0; // for the stay

    double pricePerExtraBed() const { return totalPrice / std::max(count, 1); }
    double pricePerExtraBedPerNight(int nights) const { return pricePerExtraBed() / std::max(nights, 1); }
    // "Each extra bed costs €10 per night"; empty without any. `showUserCurrency` shows both currencies.
    QString pricePlanString(int nights, bool showUserCurrency) const;
};

// Beds and cots together, for one offer or for the whole recommendation.
int roomRecommendationsExtraBedsCount(const Hotel &hotel, const QString &blockId = {});
double roomRecommendationsTotalExtraBedPrice(const Hotel &hotel, const QString &blockId = {});
// What the beds and the cots for an offer cost, one line each.
QString recommendedExtraBedPrices(const Hotel &hotel, const QString &blockId, int nights);

// "Please add 2 extra beds"; empty without any.
QString roomRecommendationsExtraBedsSpecialRequestCommentForRoomBlock(const Hotel &hotel, const QString &blockId);
