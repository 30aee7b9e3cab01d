/*
 * Gathers the list changes of one property and hands them to the service in commit(). Additions to
 * lists the server knows share one request, while the other changes go one by one through
 * commitChange(), which can store, delay or drop them. send() records what is unanswered, and its
 * answer clears the record, rolls back on failure and stores the lists.
 */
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
    Changes additions, others;
    for (const WishListHotelChange &change : changes_) {
        lists += change.list;
        // A list that is local or still being created isn't on the server, so its additions are
        // left to commitChange().
        const bool isOnServer = change.list->wishlistId() && service_.wishlists_.contains(change.list);
        (change.added && isOnServer ? additions : others).push_back(change);
    }
    // First, because a removal is sent only if they succeed.
    if (!additions.empty())
        send(service_, hotelID_, additions);
    for (const WishListHotelChange &change : others) {
        service_.commitChange(change.list,
                              [&service = service_, hotelID = hotelID_, change] { send(service, hotelID, {change}); });
    }
    service_.notifyAboutChange(lists, {hotelID_});
}

void WishListHotelTransaction::send(WishListService &service, qint64 hotelID, const Changes &changes)
{
    // The number is read before the call raises the counter, so it belongs to this request alone.
    // If a saving to lists 3 and 8 has number 5, a later removal from list 3 replaces that entry
    // with number 6, and the answer to the saving clears only list 8.
    const int number = service.calls_.changeCount();
    WishLists lists;
    QList<qint64> joined;
    for (const WishListHotelChange &change : changes) {
        const qint64 id = change.list->wishlistId().value();
        lists += change.list;
        if (change.added)
            joined += id;
        // Not only when it is refused, because the end of the session cancels the other requests.
        service.unanswered_.memberships[{id, hotelID}] = {change.added, number};
    }
    const auto finished = [&service, hotelID, changes, lists, number](const WishListCalls::Result &result) {
        // With a refused token the entries stay, so that the changes can be repeated in the next
        // session.
        if (!isRefusedToken(result.error)) {
            std::erase_if(service.unanswered_.memberships,
                          [&](const auto &unanswered) { return unanswered.second.changeNumber == number; });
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
    if (joined.isEmpty())
        service.calls_.removeHotel(hotelID, changes.front().list->wishlistId().value(), finished);
    else
        service.calls_.saveHotel(hotelID, joined, finished);
}
