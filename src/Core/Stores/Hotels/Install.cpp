/*
 * Makes the shared HotelCloud the source for ViewedHotels and refreshes the viewed and favourite
 * properties, if due, at launch and on entering the foreground.
 */
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Support/Lifecycle.h"

void installCoreHotelCloud(Lifecycle &app)
{
    const auto refresh = [] {
        HotelCloud::instance()->updateSeenHotels(false);
        HotelCloud::instance()->updateFavoriteHotels(false);
    };
    app.on(LaunchPhase::PlugIn, [] { ViewedHotels::plugIn(HotelCloud::instance()); });
    app.on(LaunchPhase::Refresh, refresh);
    app.on(AppEvent::WillEnterForeground, refresh);
}
