#pragma once

#include "Core/DataModel/Responses/Wishlists/RZJSONWishlists.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <list>

// The actions of mobile.Wishlist, sent for the signed-in user. A change is made once, although its response can be
// lost. Changes of the same property are sent one after the other, and so are those of the lists themselves. If a
// property can't be saved, removals from other lists that wait behind that fail too. Failures are logged here. Main
// thread only.
class WishListCalls
{
public:
    struct Result
    {
        bool success = false;
        Error error = {}; // empty if the server responded without success
        QVariant response = {};

        QString failureDescription() const;
    };
    using Completion = std::function<void(const Result &)>;

    // Also saves the given properties to the account. The response is an RZJSONWishlists. Sent when every change has
    // been answered, because the response could predate one and undo it.
    void listWishlists(const QList<qint64> &loggedOutHotelIds, Completion completion);
    // On success, the response is an RZJSONWishlistCreated with an ID.
    void createWishlist(const QString &name, Completion completion);
    void deleteWishlist(qint64 list, Completion completion);
    void renameWishlist(qint64 list, const QString &name, Completion completion);
    void addNote(qint64 list, qint64 hotel, const QString &note, Completion completion);
    void saveHotel(qint64 hotel, const QList<qint64> &lists, Completion completion);
    void removeHotel(qint64 hotel, qint64 list, Completion completion);

    void cancelAll();
    // The number of changes made so far, also of those that wait.
    int changeCount() const { return changeCount_; }

private:
    struct FailedSaving
    {
        Error error;
        int latestChange = 0; // at that moment; later removals are sent
        QVariantList lists;   // also of the failures before it
    };
    struct Changes
    {
        std::list<std::function<void()>> unanswered; // only the first has been sent
        FailedSaving failedSaving;
    };

    void send(const QString &action, const QVariantMap &arguments, const QString &failureEvent, Completion completion);
    void changeWasAnswered(qint64 hotel);

    std::list<RequestHandle> requests_;
    int changeCount_ = 0;
    std::map<qint64, Changes> changes_; // by property, and under 0 those of the lists
    std::vector<std::function<void()>> waitingRefreshes_;
};
