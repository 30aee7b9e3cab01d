#pragma once

#include "Core/Guides/Lists/GuideOrigin.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Guides/CityGuideDetailViewController.h"
#include "UI/Guides/RZNestedScrollViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/PlacesListTracking.h"

class UIStackView;

// A list of a guide's places, by their names. A tap opens the details of a place.
class RZGuidePlacesListViewController : public CityGuideDetailViewController,
                                        public RZNestedScrollViewController,
                                        public UITableViewDataSource,
                                        public UITableViewDelegate
{
public:
    using Places = GuidePlaces<RZGuideLocation>;

    RZGuidePlacesListViewController(const CityGuide &guide, const QString &title, const Places &places,
                                    const std::optional<PlacesListTracking> &tracking = {});

    const Places &places() const { return places_; }
    // If animated, a single row that was added or removed moves the others.
    void setPlaces(const Places &places, bool animated = false);
    // Scrolls to the place and opens it. Does nothing if it isn't in the list.
    void selectPlace(const RZLocationRecord &place);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    UIScrollView &scrollView() override { return *tableView_; }

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(places_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

protected:
    UITableView &tableView() const { return *tableView_; }
    void addBelowTable(const std::shared_ptr<UIView> &bar);

    virtual std::shared_ptr<UITableViewCell> cellForPlace(const RZGuideLocation &place);
    // Where the distances in the cells are measured from.
    virtual GuideOrigin origin() const { return nearestOrigin(guide()); }
    // When the traveller may have moved.
    virtual void updateDistances() { tableView_->reloadData(); }

    const std::optional<PlacesListTracking> tracking_;

private:
    const std::shared_ptr<UITableView> tableView_;
    const std::shared_ptr<UIStackView> column_;
    Places places_;
    Subscription positionChanges_;
};
