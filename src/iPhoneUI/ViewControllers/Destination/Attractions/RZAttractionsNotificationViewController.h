/*
 * Declares a portrait page that is its own table's data source and delegate. What it shows is
 * fixed at construction: the members are const, and rows are answered from the converted list.
 * Opening the guide is left to guideProvider_.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZAttractionTravelGuideProvider.h"
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZNotificationRecommendation.h"

// The attractions that a notification recommends for a stay, and the way to the others in the city's guide.
class RZAttractionsNotificationViewController : public UIViewController,
                                                public UITableViewDataSource,
                                                public UITableViewDelegate
{
public:
    // Already starts the guide's download if one is due, before the view is loaded.
    explicit RZAttractionsNotificationViewController(const AttractionRecommendationsRoute &notification);

    void loadView() override;
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    bool shouldAutorotate() const override { return false; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    // Depends on the table's current bounds, so the table must have been laid out for the rows to
    // get their height.
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    // A copy, since loadView() reads its texts long after the constructor's argument may have
    // gone.
    const AttractionRecommendationsRoute notification_;
    // Can be longer than the table; a row's number is its index here.
    const std::vector<RZNotificationRecommendation> recommendations_;
    const RZAttractionTravelGuideProvider guideProvider_;
};
