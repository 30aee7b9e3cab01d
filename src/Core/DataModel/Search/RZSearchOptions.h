#pragma once

#include "Core/DataModel/Locations/Location.h"
#include "Core/DataModel/Search/RZGuestInfo.h"
#include "Core/DataModel/Search/TravelPurpose.h"

// The parameters of a search: destination, dates, guests and purpose. A value: screens share it as a pointer to const,
// and change a search by replacing it.
class RZSearchOptions : public Object
{
public:
    // One night for two, from today.
    RZSearchOptions();
    // Accepts records from any version; missing fields stay unset.
    explicit RZSearchOptions(const QVariantMap &saved);
    virtual QVariantMap toDictionary() const;

    const Fields &fields() const override;

    const std::shared_ptr<const Location> &destination() const { return destination_; }
    // Without a destination, the search is around where the user is.
    UfiWithType destinationUfi() const { return destination_ ? destination_->ufiWithType() : UfiWithType(); }
    // Invalid when none is set.
    QDate checkin() const { return checkin_; }
    QDate checkout() const { return checkin_.addDays(numberOfNights_); }
    int numberOfNights() const { return numberOfNights_; }
    const RZGuestInfo &guestInfo() const { return *guestInfo_; }
    // Around the destination; 0 when the server decides.
    double radius() const { return radius_; }
    TravelPurpose travelPurpose() const { return travelPurpose_; }
    // The user's choice, or else the server's inference.
    TravelPurpose inferredTravelPurpose() const;
    // The server's name for the sort order.
    const QString &orderBy() const { return orderBy_; }

    void setDestination(const std::shared_ptr<const Location> &place) { change("destination", destination_, place); }
    void setCheckin(QDate day) { change("checkin", checkin_, day); }
    void setCheckout(QDate day);
    void setNumberOfNights(int count) { change("numberOfNights", numberOfNights_, count); }
    void setGuestInfo(const RZGuestInfo &guests);
    void setRadius(double radius) { change("radius", radius_, radius); }
    void setTravelPurpose(TravelPurpose purpose) { change("travelPurpose", travelPurpose_, purpose); }
    void setInferredTravelPurpose(TravelPurpose purpose);
    void setOrderBy(const QString &order) { change("orderBy", orderBy_, order); }

    // Nights until the check-in; 0 without one.
    int bookWindow() const;
    bool isLastMinuteSearch() const { return bookWindow() == 0; }
    bool isFamilySearch() const { return guestInfo().childrenCount() > 0; }
    // Several rooms; the guests can be a group in one room, too.
    bool isGroupSearch() const { return guestInfo().roomsCount() > 1; }
    bool isHotelSearch() const { return destinationUfi().type == LocationType::Hotel; }
    bool isAroundCurrentLocationSearch() const { return destinationUfi().ufi == 0; }
    bool shouldShowDistanceFromCurrentLocation() const;
    bool shouldAllowSortByDistanceFromCityCentreForNonCurrentLocation() const;

    // Used by server-defined views.
    QString checkinStringLong() const;
    QString checkoutStringLong() const;
    QString checkoutAndNightsString() const;

    // "&city=1234&checkin_monthday=5...", for website URLs.
    QString webParametersRepresentation() const;

    // Compares the parameters, without the inferred purpose. A search without a check-in equals only itself.
    friend bool operator==(const RZSearchOptions &a, const RZSearchOptions &b) { return a.isEqualToSearchOptions(b); }

private:
    bool isEqualToSearchOptions(const RZSearchOptions &other) const;
    std::shared_ptr<const RZGuestInfo> sharedGuestInfo() const { return guestInfo_; }

    std::shared_ptr<const Location> destination_;
    QDate checkin_;
    int numberOfNights_ = 1;
    std::shared_ptr<const RZGuestInfo> guestInfo_;
    double radius_ = 0;
    TravelPurpose travelPurpose_ = TravelPurpose::NotGiven, inferredTravelPurpose_ = TravelPurpose::NotGiven;
    QString orderBy_;
};

size_t qHash(const RZSearchOptions &options, size_t seed = 0);
