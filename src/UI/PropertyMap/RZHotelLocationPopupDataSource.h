#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QString>

#include <memory>

class HotelAnnotation;
class RZCompletedResvana;

// What the popup with a reserved property's address shows, for example to a taxi driver.
class RZHotelLocationPopupDataSource
{
public:
    explicit RZHotelLocationPopupDataSource(std::shared_ptr<const RZCompletedResvana> resvana)
        : resvana_(std::move(resvana))
    {
    }

    // Whether the name or the address reads differently in the property's own language.
    bool canShowInfoInHotelLanguage() const;
    QString hotelName(bool inHotelLanguage) const;
    QString hotelAddress(bool inHotelLanguage) const;
    QString hotelPhoneNumber() const;

    // Both are null without a property.
    std::optional<MKCoordinateRegion> mapRegion() const;
    std::shared_ptr<HotelAnnotation> hotelAnnotation() const;

    bool isCheckInNowOpen() const;
    // Days and times are those of the property's zone.
    bool isCheckInToday() const;
    QString checkInOpensAtTimeString() const;

private:
    const std::shared_ptr<const RZCompletedResvana> resvana_;
};
