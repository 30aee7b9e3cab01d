#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Text/AttributedString.h"
#include "iPhoneUI/ViewControllers/Results/Card/UrgencyTexts.h"

#include <array>

class Hotel;

// The texts on a result card, from top to bottom: beside the photo, below it, and on it.
enum class HotelCardText {
    Name,
    Seen,
    Type,
    Match,
    Review,
    Wifi,
    LatestResvana,
    Urgency,
    DistanceToAddress,
    Bonus,
    GroupRecommendation,
    NightsPrice,
    Budget,
    Deal,
};
constexpr size_t hotelCardTextCount = size_t(HotelCardText::Deal) + 1;

// The content of a result card. Equal contents have equal layouts.
struct HotelCardContent
{
    struct Text
    {
        AttributedString string; // empty strings take no space
        int numberOfLines = 0;
        // For badges.
        QColor background = Qt::transparent;
        UIEdgeInsets insets = {};
    };

    HotelCardContent(const Hotel &hotel, int numberOfNights, bool isFavorite);

    const Text &operator[](HotelCardText text) const { return texts_[size_t(text)]; }

    bool isFavorite;
    CreditCardRule creditCardRule;
    int salePercents; // 0 for no tag

private:
    Text &at(HotelCardText text) { return texts_[size_t(text)]; }

    std::array<Text, hotelCardTextCount> texts_;
};
