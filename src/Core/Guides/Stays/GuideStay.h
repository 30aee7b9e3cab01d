#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QDate>
#include <QStringList>
#include <QTimeZone>
#include <QVariantMap>

#include <memory>

class RZCompletedResvana;

// A stay that gives access to a city's guide: a reservation, as far as the device has it, and what the server says
// about its guide.
struct GuideStay
{
    static GuideStay fromResvana(const RZCompletedResvana &resvana);
    // An entry of the server's list of guides.
    static GuideStay fromUnlockedGuide(const QVariantMap &entry);

    bool isCurrent() const;  // from the day of the check-in to that of the check-out, on the device's calendar
    bool isUpcoming() const; // the check-in is on a later day
    bool isPast() const { return !isCurrent() && !isUpcoming(); }
    // The property lies in another city than the one that the guide describes.
    bool isInSuburb() const { return originalCityUFI != guideCityUFI; }
    int numberOfNights() const { return int(checkIn.daysTo(checkOut)); }

    QString resvanaID;
    QDate checkIn, checkOut;
    qint64 guideCityUFI = 0, originalCityUFI = 0;
    QString guideCityName; // despite the server's name for it, the city of the property
    QStringList guideLanguages;

    QString hotelName, hotelAddress, hotelPhoneNumber, hotelImagePath;
    CLLocationCoordinate2D hotelLocation; // zero if unknown
    // Known only for a reservation on this device.
    qint64 hotelID = 0, districtID = 0;
    QString guestName;
    QTimeZone hotelTimeZone;

    friend bool operator==(const GuideStay &, const GuideStay &) = default;
};

// Whether the first stay matters more to the traveller: the current one, then the next one, then the last one.
bool isResvanaMoreRelevantThenResvana(const GuideStay &a, const GuideStay &b);
