#pragma once

#include <QDateTime>
#include <QString>

#include <memory>

class Hotel;

// Posted when the user's wishlists or reservations have changed.
inline const QString RZWishListDidChange = QStringLiteral("RZWishListDidChange");
inline const QString ResvanaCloudResvanasUpdatedNotification =
    QStringLiteral("ResvanaCloudResvanasUpdatedNotification");

// User-specific data about a property, provided by plugged-in features. The defaults report no views, wishlists,
// reservations or memberships. Main thread only.
class HotelsOfUser
{
public:
    virtual ~HotelsOfUser() = default;

    // Invalid when the user hasn't seen the property's page.
    virtual QDateTime lastViewed(const Hotel &) const { return {}; }
    // On one of the user's wishlists.
    virtual bool hotelIsLoved(const Hotel &) const { return false; }
    // Of their latest reservation there, past or to come; invalid without one.
    virtual QDate lastCheckinDate(const Hotel &) const { return {}; }
    // The bonus that a stay earns in the user's partner programme.
    virtual QString bonusString(const Hotel &) const { return {}; }

    static void plugIn(std::shared_ptr<const HotelsOfUser> hotels);
    static const HotelsOfUser &current();
};
