#pragma once

#include <QDateTime>
#include <QString>

#include <memory>

class Hotel;

// Posted when the user's wishlists or reservations have changed.
inline const QString RZWishListDidChange = QStringLiteral("RZWishListDidChange");
inline const QString ResvanaCloudResvanasUpdatedNotification =
    QStringLiteral("ResvanaCloudResvanasUpdatedNotification");

// What others know about a property and the user, which plug themselves in. Before that, the user has seen, kept and
// reserved nothing and takes part in nothing. Main thread.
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
    // What a stay there earns with a partner whose programme the user takes part in.
    virtual QString bonusString(const Hotel &) const { return {}; }

    static void plugIn(std::shared_ptr<const HotelsOfUser> hotels);
    static const HotelsOfUser &current();
};
