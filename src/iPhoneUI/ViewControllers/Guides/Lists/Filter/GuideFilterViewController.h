/*
 * Declares a table screen that edits a filter owned jointly with its caller, with texts that the
 * caller supplies so that different lists can word it their own way.
 */
#pragma once

#include "Core/Guides/Lists/GuidePlaceFilter.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"

struct GuideFilterTexts
{
    // These are tags, not finished texts. They are translated when they are shown.
    TranslationTag title, apply, everything, sortFromUser, sortFromHotel;
};

// Lets the user choose which places a list shows, and from where their distances are measured. The list follows each
// change at once.
class GuideFilterViewController : public UITableViewController
{
public:
    GuideFilterViewController(std::shared_ptr<GuidePlaceFilter> filter, const GuideFilterTexts &texts);

    void viewWillAppear(bool animated) override;

    int numberOfSectionsInTableView(UITableView &) override { return 2; }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    QString tableViewTitleForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    // The values are the section numbers of the table, so their order is the order on the screen,
    // and their count must match numberOfSectionsInTableView().
    enum Section { Options, Order };

    void dismissView();
    QString titleForIndexPath(const IndexPath &path) const;
    bool isChosen(const IndexPath &path) const;
    void toggleOption(int row);
    void chooseOrder(int row);

    const std::shared_ptr<GuidePlaceFilter> filter_;
    const GuideFilterTexts texts_;
};
