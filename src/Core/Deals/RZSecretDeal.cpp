/*
 * Maps the server's deals and the response that holds them, and derives what a deal's display
 * needs: the accommodation type, the addresses and the discount.
 */
#include "Core/Deals/RZSecretDeal.h"

#include "Core/Networking/ServerURLFunctions.h"

const Fields &RZSecretDeal::fields() const
{
    using Self = RZSecretDeal;
    static const Fields table = RZJSONWrapper::fields().with({
        field("hotel_id", &Self::hotel_id).required(),
        field("hotel_name", &Self::hotel_name),
        field("stars", &Self::stars),
        field("accommodation_type_id", &Self::accommodation_type_id),
        field("deal_photo", &Self::deal_photo),
        field("hotel_url", &Self::hotel_url),
        field("review_score", &Self::review_score),
        field("review_score_word", &Self::review_score_word),
        field("city", &Self::city),
        field("city_trans", &Self::city_trans),
        field("price", &Self::price),
        field("rack_rate", &Self::rack_rate),
        field("room_id", &Self::room_id),
        field("room_name", &Self::room_name),
        field("lumaro_deal", &Self::lumaro_deal),
        field("secret_deal", &Self::secret_deal),
        field("smart_deal", &Self::smart_deal),
    });
    return table;
}

std::shared_ptr<const HotelType> RZSecretDeal::accommodationType() const
{
    // The record carries only the type's number, so the type itself comes from the shared cache.
    return HotelTypesCache::instance().forID(accommodation_type_id);
}

QUrl RZSecretDeal::imageURL() const
{
    return ServerURLFunctions::staticAssetURL(deal_photo);
}

QUrl RZSecretDeal::hotelURL() const
{
    return ServerURLFunctions::staticAssetURL(hotel_url);
}

int RZSecretDeal::discountPercents() const
{
    // A price of 80 against a rack rate of 120 gives 100 - 66.67, rounded to 33. The check also
    // rules out a division by zero, since the rack rate must exceed a positive price. A tiny
    // discount, such as 199.5 against 200, still rounds to 0.
    return isDiscounted() ? qRound(100 - price * 100 / rack_rate) : 0;
}

const Fields &RZSecretDealResponse::fields() const
{
    static const Fields table = RZJSONWrapper::fields().with({
        field("city_image_url", &RZSecretDealResponse::city_image_url),
        field("result", &RZSecretDealResponse::result),
    });
    return table;
}
