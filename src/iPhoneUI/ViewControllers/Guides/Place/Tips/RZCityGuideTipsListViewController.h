#pragma once

#include "Core/Guides/Ratings/RZRGuideTipsManager.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"

// All travellers' tips for one place. The end of the list loads more of them.
class RZCityGuideTipsListViewController : public UITableViewController
{
public:
    // Starts with the tips that are already known.
    RZCityGuideTipsListViewController(qint64 ufi, const RZLocationRecord &place, const std::vector<RZPOITip> &tips);

    void viewDidLoad() override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(tips_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewWillDisplayCell(UITableView &, UITableViewCell &, const IndexPath &path) override;

private:
    void loadTips();
    void tipsDidLoad(const std::vector<RZPOITip> &tips);
    void setLoading(bool loading);

    std::vector<RZPOITip> tips_;
    RZRGuideTipsManager tipsManager_;
    bool loading_ = false;
};
