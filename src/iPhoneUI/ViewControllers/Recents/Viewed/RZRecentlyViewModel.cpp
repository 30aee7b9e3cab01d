/*
 * Turns a viewed hotel and its search into the texts, colours and visibility flags of one row.
 * fields() publishes the getters by name for the layout, and each getter works out its value when
 * called, so nothing here has to be kept up to date. The flags build on each other: isUpdated_ and
 * the price decide whether the hotel is sold out, and a sold-out hotel loses its price, type,
 * score, last booking and urgency message. Its class rating and badges can stay.
 */
#include "iPhoneUI/ViewControllers/Recents/Viewed/RZRecentlyViewModel.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Support/ApplicationServices.h"
#include "UI/DesignSystem/Properties/RZDealsTubeIcon.h"
#include "UI/DesignSystem/Properties/RZHotelTitleHelper.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"

RZRecentlyViewModel::RZRecentlyViewModel(std::shared_ptr<const Hotel> hotel,
                                         std::shared_ptr<const RZSearchOptions> searchOptions, bool isUpdated)
    : hotel_(std::move(hotel)), searchOptions_(std::move(searchOptions)), isUpdated_(isUpdated)
{
}

const Fields &RZRecentlyViewModel::fields() const
{
    using Model = RZRecentlyViewModel;
    // Built once and shared by all rows, which works because it holds pointers to getters and no
    // values. A getter has to be listed here before the layout can bind to it. The nights label
    // has no flag of its own and appears together with the price.
    static const Fields table = Object::fields().with({
        derived("hotelName", &Model::hotelName),
        derived("thumbnailURL", &Model::thumbnailURL),
        derived("isFavorite", &Model::isFavorite),
        derived("isHotelSoldout", &Model::isHotelSoldout),
        derived("soldOutText", &Model::soldOutText),
        derived("isPropertyTypeLabelVisible", &Model::isPropertyTypeLabelVisible),
        derived("propertyTypeText", &Model::propertyTypeText),
        derived("isHotelClassRatingOrLumaroOrFreebieVisible", &Model::isHotelClassRatingOrLumaroOrFreebieVisible),
        derived("hotelClassRatingOrLumaroOrFreebieAttributedText",
                &Model::hotelClassRatingOrLumaroOrFreebieAttributedText),
        derived("classOrPropertyNameVisible", &Model::classOrPropertyNameVisible),
        derived("classOrPropertyName", &Model::classOrPropertyName),
        derived("isReviewScoreVisible", &Model::isReviewScoreVisible),
        derived("reviewScoreText", &Model::reviewScoreText),
        derived("isLastBookedMessageVisible", &Model::isLastBookedMessageVisible),
        derived("lastBookedMessageText", &Model::lastBookedMessageText),
        derived("isUrgencyMessageVisible", &Model::isUrgencyMessageVisible),
        derived("urgencyMessageText", &Model::urgencyMessageText),
        derived("numberOfNightsLabelText", &Model::numberOfNightsLabelText),
        derived("isPriceLabelVisible", &Model::isPriceLabelVisible),
        derived("priceLabelText", &Model::priceLabelText),
        derived("priceTextColor", &Model::priceTextColor),
        derived("isNumberOfNightsLabelVisible", &Model::isPriceLabelVisible),
    });
    return table;
}

QString RZRecentlyViewModel::hotelName() const
{
    return hotel_->localizedName();
}

QUrl RZRecentlyViewModel::thumbnailURL() const
{
    return mainPicture500URL(*hotel_).URL;
}

bool RZRecentlyViewModel::isFavorite() const
{
    return LovedHotels::current().hotelIsLoved(*hotel_);
}

// For the viewed stay, which needn't be the current one.
double RZRecentlyViewModel::priceAmount() const
{
    // 0 stands for a missing price, which isHotelSoldout() relies on.
    return hotel_->searchedMinPrice ? hotel_->searchedMinPrice->amount : 0;
}

bool RZRecentlyViewModel::isHotelSoldout() const
{
    // A hotel without a price counts as sold out even if its own flag is false: with no
    // searchedMinPrice the amount is 0, and 0 <= 0 holds. Before the update the answer is false
    // whatever the hotel says, since a price that is missing then proves nothing.
    return isUpdated_ && (hotel_->soldout || priceAmount() <= 0);
}

QString RZRecentlyViewModel::soldOutText() const
{
    return ApplicationServices::shared().ipCountryCode().isLegalAffected()
        ? translatedStringForTag("clear_urgency_recent_viewed_not_available")
        : translatedStringForTag("ios_recent_viewed_not_available");
}

bool RZRecentlyViewModel::isPropertyTypeLabelVisible() const
{
    // The type only fills in when there is no rating or badge to show, so the two flags are never
    // true together. The pointer is tested before its name is read.
    return !isHotelSoldout() && hotel_->type && !hotel_->type->name().isEmpty()
        && !isHotelClassRatingOrLumaroOrFreebieVisible();
}

QString RZRecentlyViewModel::propertyTypeText() const
{
    return isPropertyTypeLabelVisible() ? hotel_->type->name() : QString();
}

bool RZRecentlyViewModel::isHotelClassRatingOrLumaroOrFreebieVisible() const
{
    // The text is tested last, because building it can draw badge images. If one of the earlier
    // conditions holds, it isn't built at all.
    return (RZUserProfileService::instance().isLumaro() && hotel_->isLumaroDeal)
        || RZLumaroFreebiesHelper::freebiesAvailableForHotel(*hotel_) || hotel_->preferred
        || !hotelClassRatingOrLumaroOrFreebieAttributedText().isEmpty();
}

AttributedString RZRecentlyViewModel::hotelClassRatingOrLumaroOrFreebieAttributedText() const
{
    constexpr double glyphSize = 11, badgeHeight = 15;
    RZHotelTitleHelper title(*hotel_, resvanaBody());
    title.foregroundColor = resvanaOrangeColor();
    // Leaves only the rating and the badges, as the row shows the name through hotelName().
    title.showHotelName = false;
    title.ratingSize = title.thumbsUpSize = glyphSize;
    // showRating isn't set here, so the value is the one the helper starts with. Next to a rating
    // both badges are shifted by -3, and without one they stay at 0.
    title.dealsBaseLineOffset = title.lumaroBaseLineOffset = title.showRating ? -3 : 0;
    title.showDeals = RZDealsTubeIcon::dealsLogoAvailable(*hotel_);
    // An image is made only for a badge that will be shown.
    if (title.showDeals)
        title.dealsImage = RZDealsTubeIcon(*hotel_, badgeHeight).image().bitmap();
    title.showLumaro = hotel_->isLumaroDeal || RZLumaroFreebiesHelper::freebiesAvailableForHotel(*hotel_);
    if (title.showLumaro)
        title.lumaroImage = teaserIconForHotel(*hotel_, badgeHeight).bitmap();
    return title.attributedString();
}

bool RZRecentlyViewModel::classOrPropertyNameVisible() const
{
    return isPropertyTypeLabelVisible() || isHotelClassRatingOrLumaroOrFreebieVisible();
}

AttributedString RZRecentlyViewModel::classOrPropertyName() const
{
    // At most one of the two is visible. If neither is, the text returned below is empty, because
    // a text with content would have made its own flag true.
    if (isPropertyTypeLabelVisible())
        return AttributedString(propertyTypeText(), {.font = resvanaBody(), .color = resvanaNavyBlueColor()});
    return hotelClassRatingOrLumaroOrFreebieAttributedText();
}

bool RZRecentlyViewModel::isReviewScoreVisible() const
{
    return !isHotelSoldout() && hasEnoughReviews(*hotel_);
}

QString RZRecentlyViewModel::reviewScoreText() const
{
    // A score of exactly 7 already gets a word in front, while 6.5 gets the "rated_score" text.
    // The comparison uses the unrounded score, so 6.96 has no word even though it rounds to 7.0.
    constexpr float lowestScoreWithWord = 7;
    if (!isReviewScoreVisible())
        return {};
    const QString score = withOneDecimal(hotel_->reviewScore);
    return hotel_->reviewScore >= lowestScoreWithWord ? labelled(judgementString(*hotel_), score)
                                                      : translatedStringForTag("rated_score", score);
}

bool RZRecentlyViewModel::isLastBookedMessageVisible() const
{
    return !isHotelSoldout() && !hotel_->lastReservationText.isEmpty();
}

QString RZRecentlyViewModel::lastBookedMessageText() const
{
    // Empty when hidden, like the type, score and price texts, so a reused row can't keep an old
    // message.
    return isLastBookedMessageVisible() ? hotel_->lastReservationText : QString();
}

bool RZRecentlyViewModel::isUrgencyMessageVisible() const
{
    // Needs a visible price, and then one reason is enough: with 90 minutes left for a check-in
    // today, hasUrgency() isn't even asked.
    return isPriceLabelVisible() && (hotel_->checkinTodayUntilMinutes > 0 || hasUrgency(*hotel_));
}

QString RZRecentlyViewModel::urgencyMessageText() const
{
    // Not emptied when hidden, unlike the price text, so the layout has to go by
    // isUrgencyMessageVisible().
    return urgencyMessage(*hotel_);
}

QString RZRecentlyViewModel::numberOfNightsLabelText() const
{
    // Counts the nights of the viewed search, which can differ from those of the current stay.
    return pluralizedStringForTag("nights_from", searchOptions_->numberOfNights());
}

QString RZRecentlyViewModel::priceLabelText() const
{
    // The amount is in the hotel's currency, so its code goes along for the conversion.
    return isPriceLabelVisible() ? formatPriceConverted(hotel_->currencyCode, priceAmount()) : QString();
}

QColor RZRecentlyViewModel::priceTextColor() const
{
    // Also green while the price is hidden, because urgency requires a visible price.
    return isUrgencyMessageVisible() ? resvanaRedColor() : resvanaGreenColor();
}
