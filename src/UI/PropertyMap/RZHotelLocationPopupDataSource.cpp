/*
 * Works out each answer anew from the one reservation it holds. Names and addresses fall back to
 * the default text when there is no local one, and the language check relies on that. The map
 * answers need the reservation's property, while the check-in answers compare its times with the
 * current moment.
 */
#include "UI/PropertyMap/RZHotelLocationPopupDataSource.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/DisplayFormat.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/Maps/Annotations/HotelAnnotation.h"

bool RZHotelLocationPopupDataSource::canShowInfoInHotelLanguage() const
{
    // A missing local text falls back to the default one, so both sides are equal and it doesn't
    // count as a difference.
    return hotelName(true) != hotelName(false) || hotelAddress(true) != hotelAddress(false);
}

QString RZHotelLocationPopupDataSource::hotelName(bool inHotelLanguage) const
{
    const QString &local = resvana_->hotelLocalizedName;
    return inHotelLanguage && !local.isEmpty() ? local : resvana_->hotelName;
}

QString RZHotelLocationPopupDataSource::hotelAddress(bool inHotelLanguage) const
{
    if (inHotelLanguage && !resvana_->hotelLocalizedFullAddress.isEmpty())
        return resvana_->hotelLocalizedFullAddress;
    return resvana_->hotelFullAddress.isEmpty() ? resvana_->hotelAddress : resvana_->hotelFullAddress;
}

QString RZHotelLocationPopupDataSource::hotelPhoneNumber() const
{
    return orEmpty(resvana_->hotel).phoneNumber;
}

std::optional<MKCoordinateRegion> RZHotelLocationPopupDataSource::mapRegion() const
{
    constexpr double metres = 1000;
    if (!resvana_->hotel)
        return {};
    // The property is in the centre, with about 500 metres to each side.
    return MKCoordinateRegionMakeWithDistance(resvana_->hotel->location, metres, metres);
}

std::shared_ptr<HotelAnnotation> RZHotelLocationPopupDataSource::hotelAnnotation() const
{
    return resvana_->hotel ? std::make_shared<HotelAnnotation>(resvana_->hotel) : nullptr;
}

bool RZHotelLocationPopupDataSource::isCheckInNowOpen() const
{
    const QDateTime now = Calendar::now();
    const QDateTime &start = resvana_->checkInFromDateTime, &end = resvana_->checkInUntilDateTime;
    // Without a start it is never open. Without an end it stays open once the start has passed.
    return start.isValid() && now > start && (!end.isValid() || now < end);
}

bool RZHotelLocationPopupDataSource::isCheckInToday() const
{
    const QTimeZone zone = resvana_->hotelTimeZone.isValid() ? resvana_->hotelTimeZone : QTimeZone::utc();
    const QDateTime &start = resvana_->checkInFromDateTime;
    // Both moments move to one zone before their dates are compared. At UTC+2, 23:30 UTC and 00:30
    // UTC the next day fall on the same date.
    return start.isValid() && start.toTimeZone(zone).date() == Calendar::now().toTimeZone(zone).date();
}

QString RZHotelLocationPopupDataSource::checkInOpensAtTimeString() const
{
    // There is no fallback to UTC here, as the hour shown could be wrong for the property.
    if (!resvana_->hotelTimeZone.isValid() || !resvana_->checkInFromDateTime.isValid())
        return {};
    return inDisplayFormat(resvana_->checkInFromDateTime, DisplayFormat::jmm, {}, resvana_->hotelTimeZone);
}
