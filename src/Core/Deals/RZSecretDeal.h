#pragma once

#include "Core/DataModel/References/HotelType.h"
#include "Core/DataModel/Responses/RZJSONWrapper.h"

// A discounted property. The prices are for the whole stay, in the currency of the request.
struct RZSecretDeal : RZJSONWrapper
{
    qint64 hotel_id = 0;
    QString hotel_name;
    qint64 stars = 0;
    qint64 accommodation_type_id = 0;
    QString deal_photo;
    QString hotel_url;
    double review_score = 0;
    QString review_score_word;
    QString city;
    QString city_trans;
    double price = 0;
    double rack_rate = 0; // without the discount; 0 if unknown
    QString room_id;
    QString room_name;
    bool lumaro_deal = false;
    bool secret_deal = false;
    bool smart_deal = false;

    const Fields &fields() const override;

    std::shared_ptr<const HotelType> accommodationType() const;
    QUrl imageURL() const;
    QUrl hotelURL() const;
    bool isDiscounted() const { return price > 0 && rack_rate > price; }
    // Rounded; 0 without a discount.
    int discountPercents() const;
};

struct RZSecretDealResponse : RZJSONWrapper
{
    QUrl city_image_url;
    RZJSONList<RZSecretDeal> result;

    const Fields &fields() const override;
};
