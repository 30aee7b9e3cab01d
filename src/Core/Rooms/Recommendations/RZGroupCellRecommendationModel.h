#pragma once

#include "Core/Rooms/Recommendations/RZGroupCellRecommendationRoomModel.h"

// The texts and prices of a property's recommended rooms. Create a new one after a change of the currency.
class RZGroupCellRecommendationModel : public Object
{
public:
    struct Guests
    {
        int adults = 0, children = 0;
    };
    using Rooms = std::vector<std::shared_ptr<RZGroupCellRecommendationRoomModel>>;

    // The guests that the server placed in the rooms. Babies count as children.
    static Guests recommendedGuests(const Hotel &hotel);

    RZGroupCellRecommendationModel(Guests guests, const Hotel &hotel, int numberOfNights);
    const Fields &fields() const override;

    const Rooms &roomRecommendations() const { return rooms_; }
    int totalNumberOfRooms() const { return totalNumberOfRooms_; }
    double totalPrice() const { return totalPrice_; } // with extra beds
    qint64 bonusPoints() const;

    QString recommendationTitleText() const;
    QString reserveButtonText() const;
    QString reserveButtonSubtext() const;
    QString totalPriceText() const;

private:
    QString withChildren(const QString &adultsText) const;

    const Guests guests_;
    const CurrencyCode currencyCode_;
    const bool isHotelLike_;
    const int totalNumberOfRooms_;
    const double totalPrice_;
    Rooms rooms_;
};
