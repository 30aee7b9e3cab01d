/*
 * Holds the state of one wishlist and applies each edit locally before passing it to the parent
 * with a rollback. As edits can overlap with each other and with update(), a rollback first checks
 * that its own change still stands. Property objects are loaded separately from the IDs: hotels()
 * returns what is there and requests the rest, and the parent is told when the answer arrives.
 */
#include "Core/Stores/Wishlists/RZWishList.h"

#include "Core/DataModel/Responses/Wishlists/RZJSONWishlist.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Errors/ResvanaError.h"

RZWishList::RZWishList(Weak<RZWishListParent> parent, QString name, std::optional<qint64> id)
    : parent_(std::move(parent)), wishlistId_(id), name_(std::move(name))
{
}

void RZWishList::update(const RZJSONWishlist &list)
{
    // This name is a translation tag, which is shown in the user's language.
    name_ = list.name == u"favourite_hotels_11" ? translatedStringForTag("favourite_hotels_11") : list.name;
    hotelIds_.clear();
    hotelNotes_.clear();
    // Lets hotels() download again after an earlier error. hotels_ is kept, so properties already
    // loaded aren't requested again.
    loadingError_ = {};
    for (const auto &hotel : list.hotels) {
        hotelIds_ += hotel->_id;
        hotelNotes_.insert(hotel->_id, hotel->wishlist_note);
        if (unsavedNotes_.value(hotel->_id) == hotel->wishlist_note)
            unsavedNotes_.remove(hotel->_id); // only the response was lost
    }
}

QVariantMap RZWishList::serializeToDictionary() const
{
    QVariantList hotels;
    for (const qint64 id : hotelIds_)
        hotels += QVariantMap{{"id", QString::number(id)}, {"wishlist_note", hotelNotes_.value(id, "")}};
    // The ID is written as "0" until the server has assigned one, and a null name as an empty
    // string.
    return {
        {"id", QString::number(wishlistId_.value_or(0))}, {"name", name_.isNull() ? "" : name_}, {"hotels", hotels}};
}

std::vector<std::shared_ptr<Hotel>> RZWishList::hotels()
{
    std::vector<std::shared_ptr<Hotel>> loaded;
    std::vector<qint64> missing;
    for (const qint64 id : hotelIds_) {
        // No entry means not requested successfully yet, while a null entry means that the server
        // lacks the property. The latter is neither returned nor requested again here.
        if (!hotels_.contains(id))
            missing.push_back(id);
        else if (hotels_[id])
            loaded.push_back(hotels_[id]);
    }
    // Without the check for an error, each call after a failure would repeat the request.
    if (!missing.empty() && !loadingError_ && !hotelDownloader_.isLoading())
        downloadHotels(missing);
    return loaded;
}

void RZWishList::downloadHotels(const std::vector<qint64> &ids)
{
    hotelDownloader_.getRecentHotels(ids, false, [this, ids](const HotelsByID &hotels, const Error &error) {
        // "No properties found" is a valid answer here: every requested ID then gets a null entry.
        if (error && !error.is(ResvanaErrorDomain, kURLErrorNoHotelsFound)) {
            loadingError_ = error;
        } else {
            // Each requested ID needs an entry, even a null one, or hotels() would keep asking for
            // it.
            for (const qint64 id : ids)
                hotels_[id] = hotels.contains(id) ? hotels.at(id) : nullptr;
        }
        if (parent_)
            parent_->wishListLoadedHotels(self());
    });
}

void RZWishList::reloadHotels()
{
    // Requests all IDs, including those the server lacked before.
    if (!hotelIds_.isEmpty())
        downloadHotels({hotelIds_.begin(), hotelIds_.end()});
}

void RZWishList::reloadMissingHotels()
{
    // The error has to be cleared first, because hotels() downloads nothing while it is set.
    if (std::exchange(loadingError_, {}))
        hotels();
}

void RZWishList::setName(const QString &name)
{
    const QString before = std::exchange(name_, name);
    if (before == name || !parent_)
        return;
    // After renames from A to B and then to C, a failure of B leaves C in place, since the name is
    // no longer B.
    parent_->changeWishListName(self(), guarded(this, [this, before, name] {
                                    if (name_ == name)
                                        name_ = before;
                                }));
}

void RZWishList::addHotelWithId(qint64 id)
{
    if (hotelIds_.contains(id))
        return;
    hotelIds_ += id;
    if (parent_)
        parent_->addHotelWithId(id, self(), guarded(this, [this, id] {
                                    // If the property is no longer in the list, the user has
                                    // removed it meanwhile. As it was never saved, forgetting the
                                    // removal keeps a failure of that request from bringing it
                                    // back.
                                    if (hotelIds_.removeAll(id) == 0)
                                        removedHotelIds_.remove(id);
                                }));
}

void RZWishList::removeHotelWithId(qint64 id)
{
    const qsizetype position = hotelIds_.indexOf(id);
    if (hotelIds_.removeAll(id) == 0 || !parent_)
        return;
    removedHotelIds_ += id;
    parent_->removeHotelWithId(id, self(), guarded(this, [this, id, position] {
                                   // The second check avoids a duplicate if the property has been
                                   // added again. The position is limited to the current size: one
                                   // removed from position 4 goes to the end of a list that now
                                   // has two entries.
                                   if (removedHotelIds_.contains(id) && !hotelIds_.contains(id))
                                       hotelIds_.insert(std::min(position, hotelIds_.size()), id);
                               }));
}

void RZWishList::setNote(const QString &note, qint64 hotelID)
{
    // The new text replaces one that failed to save earlier.
    unsavedNotes_.remove(hotelID);
    const QString before = std::exchange(hotelNotes_[hotelID], note);
    if (!parent_)
        return;
    parent_->changeWishListNote(self(), hotelID, guarded(this, [this, hotelID, before, note] {
                                    // A newer note, from the user or from update(), wins.
                                    // Otherwise the old note returns, and the refused text is kept
                                    // so that noteToEdit() can offer it again.
                                    if (hotelNotes_.value(hotelID) != note)
                                        return;
                                    hotelNotes_[hotelID] = before;
                                    unsavedNotes_[hotelID] = note;
                                }));
}
