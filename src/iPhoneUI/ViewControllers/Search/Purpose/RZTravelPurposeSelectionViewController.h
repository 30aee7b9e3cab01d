#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"
#include "Platform/Scrolling/UITableViewController.h"

// What the purposes of a trip mean, and a choice between them. In a modal screen it closes that after a choice.
class RZTravelPurposeSelectionViewController : public UITableViewController
{
public:
    explicit RZTravelPurposeSelectionViewController(TravelPurpose purpose);

    void setTravelPurposeChanged(std::function<void(TravelPurpose)> changed)
    {
        travelPurposeChanged_ = std::move(changed);
    }
    // Not given when no row is selected.
    TravelPurpose travelPurpose();
    void setTravelPurpose(TravelPurpose purpose);

    // Prefers to be as high as its rows then.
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
