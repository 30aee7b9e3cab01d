/*
 * Keeps the wishlists of the signed-in user and a local list, and changes them at once in memory
 * before the server agrees. A change goes through commitChange(), which stores it for the local
 * list, holds it while its list is being created, or sends it. The answer then confirms it or
 * rolls it back, and notifyAboutChange() announces the result. A refresh replaces the lists but
 * keeps the objects already known by ID, and is repeated if a change was made meanwhile. Changes
 * left unanswered when a token expires are kept and made again after the next refresh of the same
 * user.
 */
#include "Core/Stores/Wishlists/WishListService.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/Wishlists/WishListAlerts.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"

namespace {

const QString serverListsKey = QStringLiteral("wishlists");
const QString localListsKey = QStringLiteral("localWishLists");
const QString synchronizedKey = QStringLiteral("synchronizedHotelsInLocalWishLists");
// The local list needs an ID, because serialized() and listsFrom() both skip lists without one.
constexpr qint64 localListID = -666;

QVariant stored(const QString &key)
{
    return KeyValueStorage::defaultStorage().objectForKey(key, KeyValueStorageRecentsDomain);
}

void store(const QVariant &value, const QString &key)
{
    KeyValueStorage::defaultStorage().storeObject(value, key, KeyValueStorageRecentsDomain);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}

void showError(const Error &error)
{
    // The profile service deals with an expired token.
    if (!isRefusedToken(error))
        WishListAlerts::current().showError(error);
}

QVariantList serialized(const WishLists &lists)
{
    QVariantList records;
    for (const auto &list : lists) {
        if (list->wishlistId())
            records += list->serializeToDictionary();
    }
    return records;
}

void trackListEvent(const QString &label)
{
    GoogleAnalyticsHelper::trackEvent("Wish Lists Item", "Wish Lists", label);
}

void trackPropertyEvent(const QString &label)
{
    GoogleAnalyticsHelper::trackEvent("Wish List Property", "Wish Lists", label);
}

} // namespace

const std::shared_ptr<WishListService> &WishListService::instance()
{
    return singleton([] { return std::make_shared<WishListService>(); });
}

WishListService::WishListService()
    : authToken_(RequestIdentity::current().authToken), userID_(RequestIdentity::current().userID),
      sessionEnd_(AccountSession::onEnd([this](AccountSession::End reason) {
          store({}, serverListsKey);
          setAuthToken({}); // an open note is added then
          // merge() keeps the entry that is already present, so a change of this session wins over
          // an older one for the same list and property.
          unanswered_.texts.merge(ofExpiredSession_.texts);
          unanswered_.memberships.merge(ofExpiredSession_.memberships);
          unanswered_.newLists += ofExpiredSession_.newLists;
          const UnansweredChanges unanswered = std::exchange(unanswered_, {});
          // Only an expired token keeps the changes. After another end, such as signing out, they
          // are dropped.
          ofExpiredSession_ = reason == AccountSession::End::TokenExpired ? unanswered : UnansweredChanges();
      }))
{
    localWishLists_ = listsFrom(stored(localListsKey));
    // There is at least one local list from here on, which copyLocalNotes() relies on when it
    // takes the first.
    if (localWishLists_.isEmpty())
        localWishLists_ +=
            std::make_shared<RZWishList>(this, translatedStringForTag("ios_default_wishlist_name"), localListID);
    if (isAuthenticated())
        wishlists_ = listsFrom(stored(serverListsKey));
    else if (!AccountSession::isAwaitingRestore() && stored(serverListsKey).isValid())
        store({}, serverListsKey);
    for (const QVariant &id : stored(synchronizedKey).toList())
        synchronizedHotelIds_ += id.toLongLong();

    userProfileObserver_ =
        NotificationCenter::observe(UserProfileChangedNotification, [this](const Notification &notice) {
            setAuthToken(RequestIdentity::current().authToken);
            if (isAuthenticated()) {
                const qint64 userID = RequestIdentity::current().userID;
                // Changes kept from an expired session belong to one account, so they are dropped
                // when another user signs in. This comes before the refresh, whose answer would
                // repeat them.
                if (std::exchange(userID_, userID) != userID)
                    ofExpiredSession_ = {};
                updateWishlists(UserProfileChange(notice.info).hasSignedIn());
                migrateFavoritesToWishlistIfNeeded();
            }
        });
}

void WishListService::setAuthToken(const QString &token)
{
    // The same token again changes nothing, so a mere profile update keeps the lists and the
    // running requests.
    if (std::exchange(authToken_, token) == token)
        return;
    calls_.cancelAll();
    migration_.reset();
    pendingLists_.clear();
    wishlists_.clear();
    // The cancelled refresh can't reset these flags any more. If isLoading_ stayed true, no
    // unforced refresh would be due again.
    isLoading_ = reportsError_ = false;
    lastUpdate_ = {};
    // The end of a session removes the stored lists, so any that exist are this user's, as after a delayed restore.
    if (isAuthenticated())
        wishlists_ = listsFrom(stored(serverListsKey));
    notifyAboutChange();
}

// Favourites

bool WishListService::hotelIsLoved(const Hotel &hotel) const
{
    return useWishlist() ? anyWishlistContainsHotel(hotel)
                         : HotelCloud::instance()->isInCollection(hotel.hotel_id, HotelCollection::Favorites);
}

// Favorites on the device count only for a signed-out user who still has some and whose migration
// flag isn't set.
bool WishListService::useWishlist() const
{
    return isAuthenticated() || HotelCloud::instance()->countOfHotelsInCollection(HotelCollection::Favorites) == 0
        || FavoritesMigration::checkMigrationFlag();
}

// Built on first use and kept until notifyAboutChange() resets it, so whoever changes the hotels
// of a list must announce that. A hotel in several lists counts once.
const QSet<qint64> &WishListService::wishlistsUnion() const
{
    if (!wishlistsUnionSet_) {
        wishlistsUnionSet_.emplace();
        for (const auto &list : wishlists())
            wishlistsUnionSet_->unite({list->hotelIds().begin(), list->hotelIds().end()});
    }
    return *wishlistsUnionSet_;
}

bool WishListService::flipFavoriteStatusForHotel(Hotel &hotel)
{
    constexpr auto favorites = HotelCollection::Favorites;
    HotelCloud &cloud = *HotelCloud::instance();
    if (cloud.isInCollection(hotel.hotel_id, favorites)) {
        EventLog::skrell("remove_from_favorites");
        cloud.removeHotel(hotel, favorites);
    } else {
        // Asked before saving, because afterwards the count would no longer be zero.
        if (cloud.countOfHotelsInCollection(favorites) == 0)
            WishListAlerts::current().explainFirstFavorite();
        EventLog::skrell("add_to_favorites", {{"hotel id", QString::number(hotel.hotel_id)}});
        hotel.lastViewed = Calendar::now();
        cloud.saveHotel(hotel, favorites);
    }
    notifyAboutChange({}, {hotel.hotel_id});
    // Read back from the collection, so the caller gets the state that was actually reached.
    return cloud.isInCollection(hotel.hotel_id, favorites);
}

void WishListService::migrateFavoritesToWishlistIfNeeded()
{
    migration_.startIfNeeded();
}

// Refreshing

void WishListService::updateWishlists(bool force)
{
    constexpr int refreshInterval = 30 * 60;
    // An unforced refresh is skipped while another is loading or the last success is recent. A
    // forced one ignores both.
    const bool isDue = !isLoading_ && isStale(lastUpdate_, refreshInterval);
    if (!isAuthenticated() || (!force && !isDue))
        return;
    // A forced call during a quiet refresh makes the error of that refresh visible as well. The
    // first answer resets the flag, so the same failure isn't shown twice.
    reportsError_ |= force;
    reload([this](const WishListCalls::Result &result) {
        if (std::exchange(reportsError_, false) && result.error)
            showError(result.error);
    });
}

// Completion runs once, after the answer that is finally accepted. The counter is noted when the
// refresh is requested: if it was 7 and a removal made it 8 before the answer, that answer is
// discarded and the lists are requested again.
void WishListService::reload(const WishListCalls::Completion &completion)
{
    isLoading_ = true;
    const QList<qint64> ids = hotelIdsToSynchronize();
    calls_.listWishlists(ids, [=, this, changeCount = calls_.changeCount()](const WishListCalls::Result &result) {
        isLoading_ = false;
        if (result.success) {
            // The response predates a change, and would undo it.
            if (calls_.changeCount() != changeCount)
                return reload(completion);
            // Marked only after a success, so the properties of a failed request are sent again
            // with the next refresh.
            synchronizedHotelIds_.unite({ids.begin(), ids.end()});
            serializeSynchronizedLocalWishListHotels();
            // The old lists must still be in wishlists_ here, because listsFrom() looks for known
            // objects there.
            WishLists lists = listsFrom(result.response.toMap().value("lists"));
            // Lists without an ID are still being created. The server doesn't report them, so they
            // are carried over.
            std::ranges::copy_if(wishlists_, std::back_inserter(lists),
                                 [](const auto &list) { return !list->wishlistId(); });
            wishlists_ = lists;
            serializeWishlists();
            lastUpdate_ = Calendar::now();
            // The repeated changes look up their lists by ID and so need the new ones in place.
            // Local notes come last and fill only notes that are still empty.
            repeatChangesOfExpiredSession();
            copyLocalNotes(ids);
        }
        notifyAboutChange();
        completion(result);
    });
}

// Updates and returns the known object for an ID instead of making a second one, so pointers held
// elsewhere stay current. Records that can't be parsed or have no ID are left out.
WishLists WishListService::listsFrom(const QVariant &records)
{
    WishLists lists;
    for (const QVariant &record : records.toList()) {
        const auto parsed = RZJSONWrapper::fromJSON<RZJSONWishlist>(record);
        if (!parsed || !parsed->_id)
            continue;
        const WishListPointer known = listWithID(*parsed->_id);
        lists += known ? known : std::make_shared<RZWishList>(this, QString(), parsed->_id);
        lists.last()->update(*parsed);
    }
    return lists;
}

// Returns null if there is no such list. A list that is being created has no ID and isn't found.
WishListPointer WishListService::listWithID(qint64 id) const
{
    const auto found = std::ranges::find(wishlists_, std::optional(id), &RZWishList::wishlistId);
    return found == wishlists_.end() ? nullptr : *found;
}

// Collects the properties that the account hasn't received yet, without duplicates. With 5 and 7
// in one local list, 5 in another and 7 already synchronized, the result is just 5.
QList<qint64> WishListService::hotelIdsToSynchronize() const
{
    QList<qint64> ids;
    for (const auto &list : localWishLists_) {
        for (const qint64 id : list->hotelIds()) {
            if (!synchronizedHotelIds_.contains(id) && !ids.contains(id))
                ids += id;
        }
    }
    return ids;
}

// Changing lists

WishListPointer WishListService::createWishlistWithName(const QString &typedName,
                                                        std::function<void(const WishListPointer &)> completion)
{
    // Callers get null when signed out, and no list is made.
    if (!isAuthenticated())
        return nullptr;
    const QString name = typedName.trimmed(); // as the server stores it
    const auto list = std::make_shared<RZWishList>(this, name);
    wishlists_ += list;
    // From now on commitChange() holds back changes of this list, because they need the ID that
    // the server has yet to give.
    pendingLists_[list] = {};
    unanswered_.newLists += list;
    calls_.createWishlist(name, [this, list, name, completion](const WishListCalls::Result &result) {
        if (!isRefusedToken(result.error))
            unanswered_.newLists.removeAll(list);
        if (result.success)
            return didCreate(list, name, result.response.toMap(), completion);
        // If the response was lost, showErrorUnless() refreshes first, and a list of that name
        // that wasn't known at the time of the failure is taken as the created one. After a real
        // refusal nothing has been refreshed, so no new list is found and the creation is undone.
        const auto adoptCreatedList = [=, this, known = wishlists_] {
            const auto made = std::ranges::find_if(
                wishlists_, [&](const auto &each) { return each->name() == name && !known.contains(each); });
            const bool isMade = made != wishlists_.end();
            if (isMade)
                didCreate(list, name, {{"id", (*made)->wishlistId().value()}}, completion);
            else
                didNotCreate(list);
            return isMade;
        };
        showErrorUnless(adoptCreatedList, result.error);
    });
    notifyAboutChange({list});
    trackListEvent("Wish List Added");
    return list;
}

void WishListService::didCreate(const WishListPointer &list, const QString &name, const QVariantMap &created,
                                const std::function<void(const WishListPointer &)> &completion)
{
    // The list has to be pending here. Taking it out ends the waiting, so changes made from now on
    // are sent directly.
    const auto waiting = std::move(pendingLists_.extract(list).mapped());
    const qint64 id = longLongForKey(created, "id");
    // Done before the list gets its ID, since otherwise the search could find the list itself and
    // remove it.
    wishlists_.removeAll(listWithID(id)); // a refresh may already have brought it
    list->setWishlistId(id);
    // The name of the server is adopted only if the user hasn't renamed the list since the
    // request.
    if (const QString serverName = stringForKey(created, "name"); !serverName.isEmpty() && list->name() == name)
        list->adoptName(serverName);
    serializeWishlists();
    // Sent in the order they were made, and only after setWishlistId(), because they read the ID.
    for (const auto &send : waiting)
        send();
    notifyAboutChange({list});
    if (completion)
        completion(list);
}

// The waiting changes are dropped with the list. Its properties are announced too, as they may no
// longer be in any list.
void WishListService::didNotCreate(const WishListPointer &list)
{
    pendingLists_.erase(list);
    wishlists_.removeAll(list);
    notifyAboutChange({list}, list->hotelIds());
}

// If no answer came, the change may have been made all the same, so the lists are refreshed before
// isMade is asked. With an answer it is asked at once. It is called once either way, which matters
// because it may also adopt or discard a list.
void WishListService::showErrorUnless(std::function<bool()> isMade, const Error &error)
{
    const auto show = [=, isMade = std::move(isMade)](const WishListCalls::Result &) {
        if (!isMade())
            showError(error);
    };
    isUnanswered(error) ? reload(show) : show({});
}

void WishListService::deleteWishlist(WishListPointer list)
{
    // This also refuses the local list, which isn't in wishlists_.
    if (!wishlists_.contains(list))
        return;
    // Must come before the list is removed below, because commitChange() sends nothing for a list
    // it can't find. For a list still being created, the deletion waits until it has an ID.
    commitChange(list, [this, list] {
        calls_.deleteWishlist(list->wishlistId().value(), storeOrRollBack(list, [this, list] {
                                  // A refresh may have brought the list back already, and it would
                                  // then appear twice.
                                  if (!listWithID(list->wishlistId().value()))
                                      wishlists_ += list;
                              }));
    });
    wishlists_.removeAll(list);
    // Otherwise a list deleted before its creation was answered would be created again after an
    // expired session.
    unanswered_.newLists.removeAll(list);
    notifyAboutChange({list}, list->hotelIds());
    trackListEvent("Wish List Removed");
}

void WishListService::changeWishListName(const WishListPointer &list, Rollback rollback)
{
    changeText(list, listItself, rollback);
    trackListEvent("Wish List Renamed");
}

void WishListService::changeWishListNote(const WishListPointer &list, qint64 hotelID, Rollback rollback)
{
    trackPropertyEvent("scroll-to-bottom");
    changeText(list, hotelID, rollback);
}

void WishListService::changeText(const WishListPointer &list, qint64 hotelID, const Rollback &rollback)
{
    // Evaluated when the change is sent, so a list that waited for its ID sends its latest text.
    const auto text = [list, hotelID] {
        return hotelID == listItself ? list->name() : list->noteForHotelWithId(hotelID);
    };
    // The local list has an ID too and must be excluded by itself. Nothing of it is sent, so no
    // answer would clear the entry.
    if (!isLocalWishList(list) && list->wishlistId())
        unanswered_.texts[{*list->wishlistId(), hotelID}] = text();
    commitChange(list, [=, this] {
        const qint64 listID = list->wishlistId().value();
        const auto finish = [=, this, sent = text(),
                             finish = storeOrRollBack(list, rollback)](const WishListCalls::Result &result) {
            const auto unanswered = unanswered_.texts.find({listID, hotelID});
            // The entry is cleared only if it still holds the text that was sent. If "A" was sent
            // and "B" typed since, the answer for "A" leaves "B" to be cleared by its own. A
            // refused token keeps the entry for the next session.
            if (unanswered != unanswered_.texts.end() && unanswered->second == sent && !isRefusedToken(result.error))
                unanswered_.texts.erase(unanswered);
            finish(result);
        };
        if (hotelID == listItself)
            calls_.renameWishlist(listID, text(), finish);
        else
            calls_.addNote(listID, hotelID, text(), finish);
    });
    notifyAboutChange({list});
}

void WishListService::repeatChangesOfExpiredSession()
{
    // Emptied first, so that the changes are repeated once and not again after the next refresh.
    const UnansweredChanges changes = std::exchange(ofExpiredSession_, {});
    std::map<qint64, std::pair<WishLists, WishLists>> joinedAndLeft; // by property
    for (const auto &[place, membership] : changes.memberships) {
        const auto &[listID, hotelID] = place;
        auto &[joined, left] = joinedAndLeft[hotelID];
        (membership.isAdded ? joined : left) += listWithID(listID); // null if it is gone
    }
    for (auto &[hotelID, lists] : joinedAndLeft) {
        auto &[joined, left] = lists;
        left.removeAll(nullptr);
        // A property stays where it was if it moved to a list that is gone.
        if (joined.removeAll(nullptr) == 0 || !joined.isEmpty())
            changeWishlistsOfHotel(hotelID, joined, left);
    }
    // Texts follow the memberships, because a note is set only if the property is in the list.
    for (const auto &[place, text] : changes.texts) {
        const auto &[listID, hotelID] = place;
        const WishListPointer list = listWithID(listID);
        if (list && hotelID == listItself)
            list->setName(text);
        else if (list && list->hotelIds().contains(hotelID))
            list->setNote(text, hotelID);
    }
    for (const auto &unsaved : changes.newLists) {
        // The server may have created it all the same.
        const auto made = std::ranges::find(wishlists_, unsaved->name(), &RZWishList::name);
        const WishListPointer list = made != wishlists_.end() ? *made : createWishlistWithName(unsaved->name());
        for (const qint64 hotelID : unsaved->hotelIds())
            list->addHotelWithId(hotelID);
    }
}

void WishListService::copyLocalNotes(const QList<qint64> &hotelIDs)
{
    for (const qint64 hotelID : hotelIDs) {
        const QString note = localWishLists_.first()->noteForHotelWithId(hotelID);
        // Only the first list that contains the property gets the note, and a note already there
        // isn't overwritten.
        const auto list = std::ranges::find_if(
            wishlists_, [hotelID](const auto &each) { return each->hotelIds().contains(hotelID); });
        if (!note.isEmpty() && list != wishlists_.end() && (*list)->noteForHotelWithId(hotelID).isEmpty())
            (*list)->setNote(note, hotelID);
    }
}

// The list must already hold the change, since the local branch stores the lists as they are now.
// It must also still be in wishlists_ for anything to be sent.
void WishListService::commitChange(const WishListPointer &list, std::function<void()> send)
{
    // A screen may still hold a list that was deleted or belongs to the previous account. Nothing is sent for it.
    if (isLocalWishList(list))
        store(serialized(localWishLists_), localListsKey);
    else if (pendingLists_.contains(list))
        pendingLists_[list].push_back(std::move(send));
    else if (wishlists_.contains(list))
        send();
}

// Makes the completion of a change that is already visible. The rollback must restore what was
// there before it.
WishListCalls::Completion WishListService::storeOrRollBack(const WishListPointer &list, Rollback rollback)
{
    return [this, list, rollback](const WishListCalls::Result &result) {
        if (!result.success) {
            const auto state = [this, list] {
                return wishlists_.contains(list) ? list->serializeToDictionary() : QVariantMap();
            };
            // Taken before the rollback, to recognize the change if the server made it after all.
            // When a rename from "Rome" to "Paris" gets no answer, the list returns to "Rome", and
            // if the refresh then brings "Paris", no error is shown. For a deletion the wanted
            // state is empty and matches once the list is gone.
            const QVariantMap wanted = state();
            rollback();
            if (listWithID(list->wishlistId().value())) // not if it was deleted meanwhile
                showErrorUnless(
                    [=, isAnswered = !isUnanswered(result.error)] { return !isAnswered && state() == wanted; },
                    result.error);
        }
        serializeWishlists();
        // A failed deletion brings properties back, so they are announced as well.
        notifyAboutChange({list}, result.success ? QList<qint64>() : list->hotelIds());
    };
}

// Changing membership

void WishListService::changeWishlistsOfHotel(qint64 hotelID, const WishLists &addTo, const WishLists &removeFrom)
{
    // Read before the removal, while the lists still hold them. The notes "quiet", "", "quiet" and
    // "sea view" become "quiet" and "sea view" on two lines.
    QStringList notes; // they move with the property
    for (const auto &list : removeFrom)
        notes += list->noteForHotelWithId(hotelID);
    notes.removeAll(QString());
    notes.removeDuplicates();
    // One transaction announces the move once and lets the removals wait for the additions.
    inTransaction(hotelID, [&](WishListHotelTransaction &) {
        for (const auto &list : addTo)
            list->addHotelWithId(hotelID);
        for (const auto &list : removeFrom)
            list->removeHotelWithId(hotelID);
    });
    if (notes.isEmpty())
        return;
    // Set after the transaction has sent the saving, so the note follows it in the queue of the
    // same property.
    for (const auto &list : addTo)
        list->setNote(notes.join(u'\n'), hotelID);
}

void WishListService::addHotelWithId(qint64 hotelID, const WishListPointer &list, Rollback rollback)
{
    trackPropertyEvent("Property Added");
    inTransaction(hotelID, [&](WishListHotelTransaction &transaction) { transaction.addToWishlist(list, rollback); });
}

void WishListService::removeHotelWithId(qint64 hotelID, const WishListPointer &list, Rollback rollback)
{
    trackPropertyEvent("Property Removed");
    // Forgetting the property lets it be sent to the account again if it is added to the local
    // list later.
    if (isLocalWishList(list) && synchronizedHotelIds_.remove(hotelID))
        serializeSynchronizedLocalWishListHotels();
    inTransaction(hotelID,
                  [&](WishListHotelTransaction &transaction) { transaction.removeFromWishlist(list, rollback); });
}

// Nested changes of the same property join the open transaction, and only the outermost call
// commits. A change of another property gets its own transaction and commits before the outer one
// continues.
void WishListService::inTransaction(qint64 hotelID, const std::function<void(WishListHotelTransaction &)> &change)
{
    if (transaction_ && transaction_->hotelID() == hotelID)
        return change(*transaction_);
    WishListHotelTransaction transaction(*this, hotelID);
    WishListHotelTransaction *const outer = std::exchange(transaction_, &transaction);
    change(transaction);
    // Restored before the commit, whose announcement may lead to further changes. They must not
    // join a transaction that is already being sent.
    transaction_ = outer;
    transaction.commit();
}

// Announcing and storing

void WishListService::notifyAboutChange(const WishLists &lists, const QList<qint64> &hotelIDs)
{
    // Reset before posting, because observers may ask for the union at once.
    wishlistsUnionSet_.reset();
    QVariantMap info;
    // Without lists and properties the info stays empty, which announces a change of unspecified
    // extent.
    if (!lists.isEmpty() || !hotelIDs.isEmpty())
        info = {{RZWishListAffectedLists, QVariant::fromValue(lists)},
                {RZWishListAffectedHotelIDs, QVariantList(hotelIDs.begin(), hotelIDs.end())}};
    NotificationCenter::post(RZWishListDidChange, this, info);
    GoogleAnalyticsHelper::trackCustomDimension(13, QString::number(wishlists().size()));
    GoogleAnalyticsHelper::trackCustomDimension(14, QString::number(wishlistsUnion().size()));
}

// Lists without an ID are left out, so a list whose creation is unanswered isn't in the stored
// copy.
void WishListService::serializeWishlists() const
{
    store(serialized(wishlists_), serverListsKey);
}

void WishListService::serializeSynchronizedLocalWishListHotels() const
{
    store(QVariantList(synchronizedHotelIds_.begin(), synchronizedHotelIds_.end()), synchronizedKey);
}
