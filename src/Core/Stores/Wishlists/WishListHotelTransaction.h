#pragma once

#include "Core/Stores/Wishlists/RZWishList.h"

class WishListService;

// Collects the lists that one property joins and leaves, so that they are announced once and sent in few requests.
class WishListHotelTransaction
{
public:
    WishListHotelTransaction(WishListService &service, qint64 hotelID) : service_(service), hotelID_(hotelID) {}

    qint64 hotelID() const { return hotelID_; }
    void addToWishlist(WishListPointer list, RZWishListParent::Rollback rollback);
    void removeFromWishlist(WishListPointer list, RZWishListParent::Rollback rollback);
    void commit() const;

private:
    struct WishListHotelChange
    {
        bool added = false;
        WishListPointer list;
        RZWishListParent::Rollback rollback;
    };
    using Changes = std::vector<WishListHotelChange>;

    // Sends additions or one removal.
    static void send(WishListService &service, qint64 hotelID, const Changes &changes);

    WishListService &service_;
    qint64 hotelID_;
    Changes changes_;
};
