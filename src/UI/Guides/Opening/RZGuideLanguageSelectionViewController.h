#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"

// Asks in which language a guide is to be read, where it isn't written in the application's. Present it in a navigation
// controller of its own.
class RZGuideLanguageSelectionViewController : public UITableViewController
{
public:
    // Called once, after the screen has closed.
    using Completion = std::function<void(bool hasChosen)>;

    RZGuideLanguageSelectionViewController(const CityGuide &guide, Completion selectionBlock);

    void viewDidLoad() override;

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(guide_.guideLanguages().size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    void close(bool hasChosen);

    const CityGuide guide_;
    Completion selectionBlock_;
};
