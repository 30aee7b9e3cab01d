#pragma once

#include "iPhoneUI/ViewControllers/Recents/Hub/RecentHotelsViewController.h"

// The recents hub for a tablet's popover. It closes the popover to open a property or a search.
class RecentHotelsViewController_iPad : public RecentHotelsViewController, public RecentHotelsViewControllerDelegate
{
public:
    explicit RecentHotelsViewController_iPad(Tab tab, bool showOnlyFavorites = false);

    void viewDidLoad() override;

private:
    void didSelectHotel(const std::shared_ptr<Hotel> &hotel) override;
    void didSelectRecentSearch(const std::shared_ptr<const RZSearchOptions> &search) override;
};
