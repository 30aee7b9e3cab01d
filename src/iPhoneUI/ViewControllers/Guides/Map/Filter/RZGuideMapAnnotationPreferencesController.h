/*
 * Keeps the options, a working copy of the choice and the callback that receives it. Rows and
 * options are matched by position in the ordered set, shifted by one for the first row.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Map/Filter/GuideMapKinds.h"

// Lets the user choose what the map of a guide shows.
class RZGuideMapAnnotationPreferencesController : public UITableViewController
{
public:
    using DidFinish = std::function<void(const GuideMapKinds &preferences)>;

    RZGuideMapAnnotationPreferencesController(const GuideMapKinds &options, const GuideMapKinds &preferences,
                                              DidFinish didFinish);

    // With five options there are six rows. optionInRow needs a row from 1 to 5; row 0 has no
    // option and must be handled before calling it.
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 1 + int(options_.size()); }
    QString tableViewTitleForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    // The first row selects all options.
    GuideMapKind optionInRow(int row) const { return *std::next(options_.begin(), row - 1); }
    void finishSelecting();

    // Constant, so that the row count and optionInRow agree for as long as the table exists.
    const GuideMapKinds options_;
    GuideMapKinds preferences_;
    const DidFinish didFinish_;
};
