/*
 * Holds one action and a pool of arguments for it. The constructor takes the action, and callers
 * then fill the members it calls for; nothing here checks that the two match.
 */
#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Lists or changes the account's wishlists, depending on the action.
class RZKWishlistRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKWishlistRequestConfig(QString wishlistAction) : wishlistAction(std::move(wishlistAction)) {}

    QString receiver() const override { return "mobile.Wishlist"; }
    const Fields &fields() const override;

    QString wishlistAction;
    QString desc;
    // Single and list forms are independent: setting hotelId leaves hotelIds as it was.
    qint64 hotelId = unset;
    std::vector<qint64> hotelIds;
    qint64 listId = unset;
    std::vector<qint64> listIds;
    // One string, unlike hotelIds, so a caller with several IDs has to join them.
    QString loggedOutHotelIds;
    QString name;
    QString newDesc;
    QString newName;
    quint8 newPriv = unset;
    std::vector<qint64> newStates;
    QString note;
    quint8 privacy = unset;
    quint8 withHotels = unset;
};
