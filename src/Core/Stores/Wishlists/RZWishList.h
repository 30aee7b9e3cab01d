#pragma once

#include "Core/Stores/Hotels/RecentHotelDownloader.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Foundation/Weak.h"

class RZWishList;
struct RZJSONWishlist;

using WishListPointer = std::shared_ptr<RZWishList>;
using WishLists = QList<WishListPointer>;

// Stores or sends a change that a list has already made. The rollback undoes only that change.
class RZWishListParent
{
public:
    using Rollback = std::function<void()>;

    virtual ~RZWishListParent() = default;
    virtual void wishListLoadedHotels(const WishListPointer &list) = 0;
    virtual void changeWishListName(const WishListPointer &list, Rollback rollback) = 0;
    virtual void changeWishListNote(const WishListPointer &list, qint64 hotelID, Rollback rollback) = 0;
    virtual void addHotelWithId(qint64 hotelID, const WishListPointer &list, Rollback rollback) = 0;
    virtual void removeHotelWithId(qint64 hotelID, const WishListPointer &list, Rollback rollback) = 0;
};

// One wishlist. Changes apply at once and are undone if the server refuses them. Main thread only.
class RZWishList : public Object
{
public:
    RZWishList(Weak<RZWishListParent> parent, QString name, std::optional<qint64> id = {});

    // Empty until the server has created the list.
    std::optional<qint64> wishlistId() const { return wishlistId_; }
    const QString &name() const { return name_; }
    const QList<qint64> &hotelIds() const { return hotelIds_; }
    QString noteForHotelWithId(qint64 id) const { return hotelNotes_.value(id); }
    // The text that couldn't be saved, if there is one, or else the note.
    QString noteToEdit(qint64 hotelID) const { return unsavedNotes_.value(hotelID, noteForHotelWithId(hotelID)); }
    // The properties loaded so far, in list order. Starts a download if any are missing, unless the last one failed.
    std::vector<std::shared_ptr<Hotel>> hotels();
    bool isLoadingHotels() const { return hotelDownloader_.isLoading(); }
    const Error &loadingError() const { return loadingError_; }
    // Tries again after an error.
    void reloadMissingHotels();
    // Keeps those that are loaded until the new ones arrive.
    void reloadHotels();

    void setName(const QString &name);
    void addHotelWithId(qint64 id);
    void removeHotelWithId(qint64 id);
    void setNote(const QString &note, qint64 hotelID);

    // For the parent, which isn't notified of these.
    void setWishlistId(qint64 id) { wishlistId_ = id; }
    void adoptName(const QString &name) { name_ = name; }
    void update(const RZJSONWishlist &list);
    // Has the keys of RZJSONWishlist.
    QVariantMap serializeToDictionary() const;

private:
    void downloadHotels(const std::vector<qint64> &ids);
    WishListPointer self() { return sharedPointerTo(*this); }

    Weak<RZWishListParent> parent_;
    std::optional<qint64> wishlistId_;
    QString name_;
    QList<qint64> hotelIds_;
    QSet<qint64> removedHotelIds_; // restored if the removal fails, but not if their saving failed before
    QHash<qint64, QString> hotelNotes_, unsavedNotes_;
    HotelsByID hotels_; // null for a property that the server no longer has
    RecentHotelDownloader hotelDownloader_;
    Error loadingError_;
};
