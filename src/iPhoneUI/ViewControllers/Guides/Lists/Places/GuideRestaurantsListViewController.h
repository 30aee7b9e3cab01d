/*
 * Shows the restaurants of a guide in a list that can be filtered, with rows that are higher for
 * those open now.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Guides/Lists/Filter/FilteredPlacesListViewController.h"

class GuideRestaurantsListViewController : public FilteredPlacesListViewController
{
public:
    explicit GuideRestaurantsListViewController(const CityGuide &guide);

    void viewWillAppear(bool animated) override;

    double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path) override;

private:
    std::shared_ptr<UITableViewCell> cellForPlace(const RZGuideLocation &place) override;
    QString priceText(const RZGuideRestaurant &restaurant) const;

    /* Set once from the guide, so all rows of a screen describe prices alike. */
    const bool showFoursquareRestaurants_;
};
