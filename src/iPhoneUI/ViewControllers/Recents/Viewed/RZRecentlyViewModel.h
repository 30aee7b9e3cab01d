/*
 * Declares the values of one row as const getters without setters, so a row is changed by giving
 * its cell a new model. Most optional texts come with a flag that tells whether to show them.
 */
#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Text/AttributedString.h"

#include <QUrl>

class Hotel;
class RZSearchOptions;

// What the layout of a recently viewed row binds to, under the name "model".
class RZRecentlyViewModel : public Object
{
public:
    // `isUpdated` means that the property has its availability for the search.
    RZRecentlyViewModel(std::shared_ptr<const Hotel> hotel, std::shared_ptr<const RZSearchOptions> searchOptions,
                        bool isUpdated);
    const Fields &fields() const override;

    QString hotelName() const;
    QUrl thumbnailURL() const;
    bool isFavorite() const;
    // False also means that the availability isn't known yet, so it doesn't prove that there are
    // rooms.
    bool isHotelSoldout() const;
    QString soldOutText() const;

    bool isPropertyTypeLabelVisible() const;
    QString propertyTypeText() const;
    bool isHotelClassRatingOrLumaroOrFreebieVisible() const;
    AttributedString hotelClassRatingOrLumaroOrFreebieAttributedText() const;
    bool classOrPropertyNameVisible() const;
    AttributedString classOrPropertyName() const;

    bool isReviewScoreVisible() const;
    QString reviewScoreText() const;
    bool isLastBookedMessageVisible() const;
    QString lastBookedMessageText() const;
    bool isUrgencyMessageVisible() const;
    QString urgencyMessageText() const;

    // Tests isUpdated_ itself, since isHotelSoldout() is false before the update too. Until then a
    // row shows neither a price nor the sold-out state.
    bool isPriceLabelVisible() const { return isUpdated_ && !isHotelSoldout(); }
    QString numberOfNightsLabelText() const;
    QString priceLabelText() const;
    QColor priceTextColor() const;

private:
    double priceAmount() const;

    // Shared and not copied, so a getter reads what the hotel holds at the time of the call.
    const std::shared_ptr<const Hotel> hotel_;
    const std::shared_ptr<const RZSearchOptions> searchOptions_;
    const bool isUpdated_;
};
