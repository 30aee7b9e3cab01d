/*
 * Copies the local favourites to a wishlist on the server and deletes each local one only after
 * its request has succeeded. startIfNeeded() collects them and picks a list, addFavorites() sends
 * one request per property, and the last answer triggers finalizeMigration(). pending_ holds the
 * properties still unanswered and also marks a run as in progress, so each way out of a run has to
 * empty it. The finished flag and the list ID are kept in the user defaults and so outlast a
 * restart.
 */
#include "Core/Stores/Wishlists/FavoritesMigration.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Storage/UserDefaults.h"

static const QString migrationFlagKey = QStringLiteral("did_favorites_migration");
static const QString migrationListKey = QStringLiteral("favorites_migration_list_id");

bool FavoritesMigration::checkMigrationFlag()
{
    return UserDefaults::standard()->boolean(migrationFlagKey);
}

void FavoritesMigration::reset()
{
    pending_.clear();
    // The list belongs to the account, so another account must not reuse its ID.
    UserDefaults::standard()->remove(migrationListKey);
}

void FavoritesMigration::startIfNeeded()
{
    // A second run during the first would send every open request again.
    if (checkMigrationFlag() || !pending_.isEmpty())
        return;
    QSet<qint64> favorites;
    QStringList ids;
    for (const auto &[id, hotel] : HotelCloud::instance()->hotelsInCollection(HotelCollection::Favorites)) {
        favorites += id;
        ids += QString::number(id);
    }
    // The flag stays unset here, so favourites that turn up later are still migrated.
    if (favorites.isEmpty())
        return;
    if (!service_.isAuthenticated())
        return EventLog::skrell("favorites_migration__need_migration_to_local",
                                {{"favorites", ids.join(u',')}, {"n", ids.size()}});

    EventLog::skrell("favorites_migration__begin_migration", {{"favorites", ids.join(u',')}});
    pending_ = favorites;
    saved_.clear();
    log_.clear();
    // Only a refresh can tell that the user has deleted the list of an earlier run.
    const qint64 earlierList = UserDefaults::standard()->integer(migrationListKey);
    // Zero means that no ID is stored. The stored list is used if the service has no valid update
    // time or still knows the list; otherwise a new one takes its place.
    if (earlierList != 0 && (!service_.lastUpdate_.isValid() || service_.listWithID(earlierList)))
        addFavorites(earlierList);
    else
        createList();
}

void FavoritesMigration::createList()
{
    const QString name = translatedStringForTag("favorite_import_wishlist_title");
    log_ += QString("Creating new favorite wishlist (name: %1)\n").arg(name);
    service_.calls_.createWishlist(name, [this](const WishListCalls::Result &result) {
        if (!result.success) {
            // Ends the run, so that a later startIfNeeded() can try again.
            pending_.clear();
            log_ += QString("Unexpected error creating wishlist\n\tresult %1\n").arg(result.failureDescription());
            return EventLog::skrell("favorites_migration__failure", SkrellType::Error, {{"data", log_}});
        }
        const qint64 id = longLongForKey(result.response.toMap(), "id");
        log_ += QString("Completed creating new favorite wishlist (%1)\n").arg(id);
        UserDefaults::standard()->set(migrationListKey, id);
        // If the old update time stayed valid, a later run could miss the new list among the old
        // ones and create a second.
        service_.lastUpdate_ = {}; // the service's lists lack this one
        addFavorites(id);
    });
}

void FavoritesMigration::addFavorites(qint64 listID)
{
    // The answers remove entries from pending_, so they must not arrive before this loop has
    // ended.
    for (const qint64 id : std::as_const(pending_)) {
        log_ += QString("Adding hotel %1 to favorites list\n").arg(id);
        service_.calls_.saveHotel(
            id, {listID}, [this, id, total = pending_.size()](const WishListCalls::Result &result) {
                // Taken before the removal below, so the first number counts down: three
                // favourites log "3 of 3", "2 of 3" and "1 of 3".
                const QString progress = QString("(%1 of %2)").arg(pending_.size()).arg(total);
                if (result.success) {
                    saved_ += id;
                    log_ += QString("Hotel %1 succesfully added to the wishlist - %2\n").arg(id).arg(progress);
                } else {
                    log_ += QString("Unexpeted error adding hotel %1 to the wishlist %2\n\tresult: %3\n")
                                .arg(id)
                                .arg(progress, result.failureDescription());
                }
                // Failures are removed too, or the run would never end. Only saved_ decides which
                // favourites are deleted.
                pending_.remove(id);
                if (pending_.isEmpty())
                    finalizeMigration();
            });
    }
}

void FavoritesMigration::finalizeMigration()
{
    HotelCloud &cloud = *HotelCloud::instance();
    for (const qint64 id : std::as_const(saved_)) {
        if (const auto hotel = cloud.hotelForID(id, HotelCollection::Favorites))
            cloud.removeHotel(*hotel, HotelCollection::Favorites);
    }
    service_.updateWishlists(true);
    log_ += "Finalizing Migration";
    // If one of three favourites failed, one is left here: the flag stays unset and the list ID
    // stays stored, so the next run sends just that one to the same list.
    if (cloud.countOfHotelsInCollection(HotelCollection::Favorites) > 0)
        return EventLog::skrell("favorites_migration__failure", SkrellType::Error, {{"data", log_}});
    UserDefaults::standard()->set(migrationFlagKey, true);
    // Leaves log_ alone, which the event below still needs.
    reset();
    EventLog::skrell("favorites_migration__success", {{"data", log_}});
}
