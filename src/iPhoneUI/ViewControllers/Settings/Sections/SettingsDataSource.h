/*
 * Provides the shared table behaviour of the settings sections, so that a subclass only has to
 * describe its rows.
 */
#pragma once

#include "DataSources/RZDataSource.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/SettingsRow.h"

// One section of the settings. Subclasses describe its rows.
class SettingsDataSource : public RZDataSource
{
public:
    explicit SettingsDataSource(SettingsViewController &vc);

    void registerReusableViewsWithTableView(UITableView &table) override;
    void resetContent() override;
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(rows_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

protected:
    // Called from resetContent and not from the constructor, where the subclass's override
    // couldn't be reached yet.
    virtual std::vector<SettingsRow> makeRows() = 0;

    void refreshSection();

private:
    const Weak<SettingsViewController> vc_;
    std::vector<SettingsRow> rows_;
};
