#pragma once

#include "Core/Rooms/BedPreference.h"
#include "Platform/Scrolling/Tables/UITableView.h"

class RoomBedConfigurationDataSource;

// A list of bed configurations that doesn't scroll.
class RoomBedConfigurationsView : public UIView, public UITableViewDelegate
{
public:
    RoomBedConfigurationsView(BedPreference preference, bool showsSectionTitle);

    // Called after a choice has been stored.
    void onPickBedConfiguration(std::function<void()> action) { didPick_ = std::move(action); }
    // Shows a choice that was made elsewhere.
    void reloadData() { tableView_->reloadData(); }

    QSizeF sizeThatFits(const QSizeF &size) const override;

private:
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    const std::shared_ptr<RoomBedConfigurationDataSource> dataSource_;
    const std::shared_ptr<UITableView> tableView_;
    std::function<void()> didPick_;
};
