#include "Core/Stores/Wishlists/WishListHotelTransaction.h"

#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Support/Errors/ResvanaError.h"

void WishListHotelTransaction::addToWishlist(WishListPointer list, RZWishListParent::Rollback rollback)
{
    changes_.push_back({true, std::move(list), std::move(rollback)});
}

void WishListHotelTransaction::removeFromWishlist(WishListPointer list, RZWishListParent::Rollback rollback)
{
    changes_.push_back({false, std::move(list), std::move(rollback)});
}

void WishListHotelTransaction::commit() const
{
    WishLists lists;
    Changes additions;
    for (const WishListHotelChange &change : changes_) {
        lists += change.list;
        if (change.added && change.list->wishlistId() && service_.wishlists_.contains(change.list))
            additions.push_back(change);
        else
            service_.commitChange(
                change.list, [&service = service_, hotelID = hotelID_, change] { send(service, hotelID, {change}); });
    }
    if (!additions.empty())
        send(service_, hotelID_, additions);
    service_.notifyAboutChange(lists, {hotelID_});
}

void WishListHotelTransaction::send(WishListService &service, qint64 hotelID, const Changes &changes)
{
    WishLists lists;
    QList<qint64> ids;
    for (const WishListHotelChange &change : changes) {
        lists += change.list;
        ids += change.list->wishlistId().value();
        // Not only when it is refused, because the end of the session cancels the other requests.
        service.unanswered_.memberships[{ids.last(), hotelID}] = change.added;
    }
    const auto finished = [&service, hotelID, changes, lists, ids](const WishListCalls::Result &result) {
        if (!isRefusedToken(result.error)) {
            std::erase_if(service.unanswered_.memberships, [&](const auto &unanswered) {
                const auto &[place, isAdded] = unanswered;
                return place.second == hotelID && ids.contains(place.first) && isAdded == changes.front().added;
            });
        }
        if (!result.success) {
            for (const WishListHotelChange &change : changes)
                change.rollback();
            service.notifyAboutChange(lists, {hotelID});
            // Another device may have deleted the list.
            if (!isRefusedToken(result.error))
                service.updateWishlists(true);
        }
        service.serializeWishlists();
    };
    if (changes.front().added)
        service.calls_.saveHotel(hotelID, ids, finished);
    else
        service.calls_.removeHotel(hotelID, ids.front(), finished);
}
