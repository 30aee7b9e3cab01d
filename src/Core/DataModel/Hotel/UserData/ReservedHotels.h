#pragma once

#include "Platform/Foundation/PluggedIn.h"

#include <QDate>
#include <QString>

class Hotel;

inline const QString ResvanaCloudResvanasUpdatedNotification =
    QStringLiteral("ResvanaCloudResvanasUpdatedNotification");

// The properties at which the user has a past or upcoming reservation. Main thread only.
class ReservedHotels
{
public:
    virtual ~ReservedHotels() = default;

    // Of the earliest reservation there; invalid without one.
    virtual QDate lastCheckinDate(const Hotel &) const { return {}; }

    static void plugIn(std::shared_ptr<const ReservedHotels> hotels)
    {
        PluggedIn<const ReservedHotels>::set(std::move(hotels));
    }
    static const ReservedHotels &current() { return PluggedIn<const ReservedHotels>::get(); }
};
