/*
 * Turns a change to one of the user's lists into a named event for the queue of RZSkrellManager.
 * The public functions choose the name by entity, and record() adds the account before queueing.
 */
#include "Core/Stores/RecentSearches/CloudSkrell.h"

#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/RZSkrellManager.h"

// The map is taken by value, so that adding the account leaves the caller's data unchanged.
static void record(const QString &event, QVariantMap data, const QDateTime &timestamp)
{
    const QString account = RequestIdentity::current().authToken;
    if (account.isEmpty() || event.isEmpty())
        return;
    // The event is queued on disk and may be sent after another user has signed in.
    data.insert("account", accountFingerprint(account));
    // A caller that gave no time passes an invalid QDateTime on to here.
    RZSkrellManager::sharedSkrellManager().addSkrell({event, data, SkrellType::CloudEvent, timestamp});
}

void CloudSkrell::sendData(const QVariantMap &data, CloudEntity entity, const QDateTime &timestamp)
{
    // The server already tracks reservations and views.
    const char *event = entity == CloudEntity::Searches ? "user_searched"
        : entity == CloudEntity::FavoriteHotels         ? "user_favorite_hotel"
                                                        : "";
    record(event, data, timestamp);
}

void CloudSkrell::removeData(const QVariantMap &data, CloudEntity entity, const QDateTime &timestamp)
{
    // Unlike additions, deletions are also reported for viewed hotels.
    const char *event = entity == CloudEntity::Searches ? "user_deleted_search"
        : entity == CloudEntity::FavoriteHotels         ? "user_deleted_favorite_hotel"
        : entity == CloudEntity::SeenHotels             ? "user_deleted_seen_hotel"
                                                        : "";
    record(event, data, timestamp);
}
