/*
 * Declares a table with one row per rate, which works on its own copy of the list, so that later
 * changes to the caller's list can't shift the rows.
 */
#pragma once

#include "Core/Guides/Rates/GuideCurrencyPersistence.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"

// Lets the user choose one of the currencies with an exchange rate. It closes itself.
class RZPracticalInfoCurrencySelectionTableViewController : public UITableViewController
{
public:
    using Completion = std::function<void(const CurrencyCode &currency)>;

    // The completion must not be empty, as it is called without a test. It isn't called when the
    // user cancels.
    RZPracticalInfoCurrencySelectionTableViewController(const std::vector<GuideExchangeRate> &rates,
                                                        Completion completionBlock);

    void viewDidLoad() override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

    // An empty list gives an empty table, which the user can only cancel.
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(rates_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    // Never changes, so a row's index stays valid while the screen is open.
    const std::vector<GuideExchangeRate> rates_;
    const Completion completionBlock_;
};
