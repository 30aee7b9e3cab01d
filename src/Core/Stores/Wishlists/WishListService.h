#pragma once

#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/Stores/Wishlists/FavoritesMigration.h"
#include "Core/Stores/Wishlists/WishListCalls.h"
#include "Core/Stores/Wishlists/WishListHotelTransaction.h"

// The user info of RZWishListDidChange: a QVariantList of IDs, and WishLists. Without them, anything may have changed.
inline const QString RZWishListAffectedHotelIDs = QStringLiteral("RZWishListAffectedHotelIDs");
inline const QString RZWishListAffectedLists = QStringLiteral("RZWishListAffectedLists");

// The account's wishlists, or one local list while signed out. Create it after the sign-in has been restored. Main
// thread only.
class WishListService : public Object, public LovedHotels, public RZWishListParent
{
public:
    static const std::shared_ptr<WishListService> &instance();
    WishListService();

    bool isAuthenticated() const { return !authToken_.isEmpty(); }
    // A list stays the same object across refreshes.
    const WishLists &wishlists() const { return isAuthenticated() ? wishlists_ : localWishLists_; }
    bool isLocalWishList(const WishListPointer &list) const { return localWishLists_.contains(list); }
    bool reachedMaximumNumberOfLists() const { return wishlists_.size() >= 10; }
    bool hotelIsLoved(const Hotel &hotel) const override;
    bool anyWishlistContainsHotel(const Hotel &hotel) const { return wishlistsUnion().contains(hotel.hotel_id); }

    // Unless forced, refreshes at most every 30 minutes, and reports no error.
    void updateWishlists(bool force);
    bool isLoading() const { return isLoading_; }
    const QDateTime &lastUpdate() const { return lastUpdate_; }

    // Returns the list at once, or null while signed out. The completion runs only if the server creates it.
    WishListPointer createWishlistWithName(const QString &name,
                                           std::function<void(const WishListPointer &)> completion = {});
    void deleteWishlist(WishListPointer list);
    void changeWishlistsOfHotel(qint64 hotelID, const WishLists &addTo, const WishLists &removeFrom);

    // False while a signed-out user still has favourites from before wishlists. Hearts then toggle those instead.
    bool useWishlist() const;
    // Returns whether the property is now a favourite.
    bool flipFavoriteStatusForHotel(Hotel &hotel);
    void migrateFavoritesToWishlistIfNeeded();

private:
    friend class FavoritesMigration;
    friend class WishListHotelTransaction;

    void wishListLoadedHotels(const WishListPointer &list) override { notifyAboutChange({list}); }
    void changeWishListName(const WishListPointer &list, Rollback rollback) override;
    void changeWishListNote(const WishListPointer &list, qint64 hotelID, Rollback rollback) override;
    void addHotelWithId(qint64 hotelID, const WishListPointer &list, Rollback rollback) override;
    void removeHotelWithId(qint64 hotelID, const WishListPointer &list, Rollback rollback) override;

    void setAuthToken(const QString &token);
    void reload(const WishListCalls::Completion &completion);
    WishLists listsFrom(const QVariant &records);
    WishListPointer listWithID(qint64 id) const;
    QList<qint64> hotelIdsToSynchronize() const;
    const QSet<qint64> &wishlistsUnion() const;
    // Stores a local list. For a list of the account, calls `send` as soon as the list has an ID.
    void commitChange(const WishListPointer &list, std::function<void()> send);
    void didCreate(const WishListPointer &list, const QString &name, const QVariantMap &created,
                   const std::function<void(const WishListPointer &)> &completion);
    void didNotCreate(const WishListPointer &list);
    // Without an answer a change may have been made all the same, so the lists are reloaded before an error is shown.
    void showErrorUnless(std::function<bool()> isMade, const Error &error);
    WishListCalls::Completion storeOrRollBack(const WishListPointer &list, Rollback rollback);
    // For a list's name, the property is `listItself`.
    void changeText(const WishListPointer &list, qint64 hotelID, const Rollback &rollback);
    void repeatChangesOfExpiredSession();
    // The server gets only the IDs of the local list. A note that the account has stays.
    void copyLocalNotes(const QList<qint64> &hotelIDs);
    void inTransaction(qint64 hotelID, const std::function<void(WishListHotelTransaction &)> &change);
    void notifyAboutChange(const WishLists &lists = {}, const QList<qint64> &hotelIDs = {});
    void serializeWishlists() const;
    void serializeSynchronizedLocalWishListHotels() const;

    static constexpr qint64 listItself = 0;
    struct Membership
    {
        bool isAdded = false;
        int changeNumber = 0; // an answer to an earlier change doesn't count for this one
    };
    struct UnansweredChanges
    {
        std::map<std::pair<qint64, qint64>, QString> texts;          // by list and property
        std::map<std::pair<qint64, qint64>, Membership> memberships; // the same
        WishLists newLists;
    };

    QString authToken_;
    qint64 userID_ = 0; // of the latest user
    WishLists wishlists_, localWishLists_;
    QSet<qint64> synchronizedHotelIds_; // local properties that were already sent to an account
    mutable std::optional<QSet<qint64>> wishlistsUnionSet_;
    // The lists that are being created, with the requests that wait for their IDs.
    std::map<WishListPointer, std::vector<std::function<void()>>> pendingLists_;
    UnansweredChanges unanswered_;
    UnansweredChanges ofExpiredSession_; // made again once the same user has signed in
    WishListHotelTransaction *transaction_ = nullptr;
    bool isLoading_ = false;
    bool reportsError_ = false; // the next refresh to end; each failed change of a move starts one
    QDateTime lastUpdate_;
    WishListCalls calls_;
    FavoritesMigration migration_{*this};
    Subscription userProfileObserver_, sessionEnd_;
};
