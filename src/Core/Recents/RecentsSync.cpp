/*
 * Describes four lists through the same set of functions, so a caller can check, refresh and
 * observe each one without knowing which store is behind it. The lambdas fetch the store when they
 * are called, so a description holds no list data of its own.
 */
#include "Core/Recents/RecentsSync.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Dates/Dates.h"

RecentsSync RecentsSync::viewedHotels()
{
    // loadingNotification is left out and takes the value of updatedNotification. This works
    // because members are initialized in the order of their declaration.
    return {.updatedNotification = cloudSeenHotelsUpdated,
            .update = [] { HotelCloud::instance()->updateSeenHotels(true); },
            .isLoading = [] { return HotelCloud::instance()->isLoadingSeenHotels(); },
            .lastUpdate = [] { return HotelCloud::instance()->lastUpdateSeenHotels(); }};
}

RecentsSync RecentsSync::favoriteHotels()
{
    return {.updatedNotification = cloudFavoriteHotelsUpdated,
            .update = [] { HotelCloud::instance()->updateFavoriteHotels(true); },
            .isLoading = [] { return HotelCloud::instance()->isLoadingFavoriteHotels(); },
            .lastUpdate = [] { return HotelCloud::instance()->lastUpdateFavoriteHotels(); }};
}

RecentsSync RecentsSync::reservations()
{
    // The only one of the four with a separate loadingNotification, so code that waits for the end
    // of a refresh must listen to that one.
    return {.updatedNotification = ResvanaCloudResvanasUpdatedNotification,
            .loadingNotification = ResvanaCloudRefreshingResvanasChangedNotification,
            .update = [] { AggregateResvanaCloud::instance()->refreshResvanas(); },
            .isLoading = [] { return AggregateResvanaCloud::instance()->isRefreshingResvanas(); },
            .lastUpdate = [] { return AggregateResvanaCloud::instance()->lastRefreshDate(); }};
}

RecentsSync RecentsSync::searches()
{
    return {.updatedNotification = cloudSearchesUpdated,
            .update = [] { RecentSearchesCloud::instance()->updateSearches(true); },
            .isLoading = [] { return RecentSearchesCloud::instance()->isLoading(); },
            .lastUpdate = [] { return RecentSearchesCloud::instance()->lastUpdate(); }};
}

// Doesn't consult isLoading(), so a true result doesn't rule out that a refresh is already
// running.
bool RecentsSync::isDue() const
{
    constexpr int staleAfterSeconds = 300;
    // A refresh needs a connection and a signed-in user. Without either, the list isn't due
    // however old it is.
    if (!ApplicationServices::shared().online() || !RZUserProfileService::instance().isAuthenticated())
        return false;
    return isStale(lastUpdate(), staleAfterSeconds);
}
