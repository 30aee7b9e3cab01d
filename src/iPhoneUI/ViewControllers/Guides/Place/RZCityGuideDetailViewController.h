/*
 * Declares the screen of a place, which is both data source and delegate of its own table. Fact
 * rows are kept here, while the review section keeps its own, and rowsIn hides that difference
 * from the table methods.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Place/PlaceRow.h"
#include "iPhoneUI/ViewControllers/Guides/Place/PlaceTracking.h"

// Declarations are enough for the shared pointers below; the .cpp file includes the full types.
class PlaceHeaderView;
class PlaceReviewSection;

// The details of one place of a guide, below its photo. Everything but the tips works offline.
class RZCityGuideDetailViewController : public UIViewController,
                                        public UITableViewDataSource,
                                        public UITableViewDelegate
{
public:
    RZCityGuideDetailViewController(const CityGuide &guide, std::shared_ptr<const RZGuideLocation> location);

    void showOnMap();

    void viewDidLoad() override;
    void viewDidLayoutSubviews() override;
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    // Dark once the photo has been scrolled away.
    UIStatusBarStyle preferredStatusBarStyle() const override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

    int numberOfSectionsInTableView(UITableView &) override { return SectionCount; }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewWillDisplayCell(UITableView &, UITableViewCell &, const IndexPath &path) override;
    void scrollViewDidScroll(UIScrollView &scrollView) override;

private:
    // The values are the table's section numbers, so their order is the order on the screen.
    // SectionCount must stay last to equal the number of sections.
    enum Section { Facts, Reviews, SectionCount };

    const std::vector<PlaceRow> &rowsIn(int section) const;
    void addLeavingButton();
    void openWebsite();
    void call();

    // The order matters: tracking_ and reviews_ are constructed from the two members above them.
    const CityGuide cityGuide_;
    const std::shared_ptr<const RZGuideLocation> location_;
    const PlaceTracking tracking_;
    const std::shared_ptr<UITableView> tableView_;
    const std::shared_ptr<PlaceReviewSection> reviews_;
    // Null until viewDidLoad, as are the callbacks of reviews_.
    std::shared_ptr<PlaceHeaderView> headerView_;
    std::vector<PlaceRow> facts_;
    // Set in viewWillAppear and put back in viewWillDisappear, as is the bar's state below. Weak,
    // so that this screen doesn't keep the delegate alive.
    Weak<UIGestureRecognizerDelegate> previousBackSwipeDelegate_;
    bool previousNavigationBarHiddenStatus_ = false;
};
