/*
 * Sizes the recents list and acts as its own delegate, so a picked hotel or search comes back
 * here, where open screens are closed before the new one opens.
 */
#include "iPadUI/Recents/RecentHotelsViewController_iPad.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/HotelRoutes.h"

RecentHotelsViewController_iPad::RecentHotelsViewController_iPad(Tab tab, bool showOnlyFavorites)
    : RecentHotelsViewController(tab, showOnlyFavorites)
{
    const double screenHeight = UIScreen::main().bounds().height();
    // The Reservations tab takes 80% of the screen height but at least 600: a height of 1000 gives
    // 800, while 700 gives 560 and so 600.
    setPreferredContentSize({415, tab == Tab::Reservations ? std::max(600.0, 0.8 * screenHeight) : 600});
}

void RecentHotelsViewController_iPad::viewDidLoad()
{
    RecentHotelsViewController::viewDidLoad();
    setDelegate(this);
}

void RecentHotelsViewController_iPad::didSelectHotel(const std::shared_ptr<Hotel> &hotel)
{
    RZUIOpener::openAfterClosingModalScreens(HotelRoute{.hotel = hotel, .reason = "from_list"});
}

void RecentHotelsViewController_iPad::didSelectRecentSearch(const std::shared_ptr<const RZSearchOptions> &search)
{
    // The pointer is captured by value, so the search is still there if the closing outlasts this
    // call.
    RZUI::shared().closeScreens([search] {
        Resvana::currentResvana()->restoreSearch(*search);
        RZUI::shared().openSearchResults(search->destination());
    });
}
