/*
 * Names the kinds of guest request and tells whether a string is one of them. A new constant must
 * also be added to the check, or the assertion in P2GLocalSpecialRequest's constructor fails for
 * it.
 */
#pragma once

#include <QString>

inline const QString CheckinTimeRequestType = QStringLiteral("checkin_time");
inline const QString CheckoutTimeRequestType = QStringLiteral("checkout_time");
inline const QString ParkingPlaceRequestType = QStringLiteral("parking_place");
inline const QString BedPreferenceRequestType = QStringLiteral("bed_preference");
inline const QString ExtraBedRequestType = QStringLiteral("extra_bed");
inline const QString OtherRequestType = QStringLiteral("other");

inline bool isKnownGuestRequestType(const QString &type)
{
    return type == CheckinTimeRequestType || type == CheckoutTimeRequestType || type == ParkingPlaceRequestType
        || type == BedPreferenceRequestType || type == ExtraBedRequestType || type == OtherRequestType;
}
