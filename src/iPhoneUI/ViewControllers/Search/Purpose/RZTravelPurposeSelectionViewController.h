#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"

// Explains the travel purposes and lets the user pick one. A selection dismisses the enclosing modal.
class RZTravelPurposeSelectionViewController : public UITableViewController
{
public:
    explicit RZTravelPurposeSelectionViewController(TravelPurpose purpose);

    void setTravelPurposeChanged(std::function<void(TravelPurpose)> changed)
    {
        travelPurposeChanged_ = std::move(changed);
    }
    // NotGiven if no row is selected.
    TravelPurpose travelPurpose();
    void setTravelPurpose(TravelPurpose purpose);

    // Sets the preferred height to fit the rows at this width.
    void fitWidth(double width);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidLayoutSubviews() override;

private:
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

    TravelPurpose travelPurpose_;
    std::function<void(TravelPurpose)> travelPurposeChanged_;
};
