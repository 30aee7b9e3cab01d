/*
 * Shows the bed options in a grouped table of fixed measurements, so that the full height can be
 * computed without a layout pass. The data source supplies the rows and handles the choice, while
 * the view is the table's delegate and passes each selection on.
 */
#include "UI/BedConfigurations/RoomBedConfigurationsView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/BedConfigurations/RoomBedConfigurationDataSource.h"

RoomBedConfigurationsView::RoomBedConfigurationsView(BedPreference preference, bool showsSectionTitle)
    : dataSource_(std::make_shared<RoomBedConfigurationDataSource>(std::move(preference))),
      tableView_(std::make_shared<UITableView>(QRectF(), UITableViewStyle::Grouped))
{
    if (showsSectionTitle)
        dataSource_->setTitle(translatedStringForTag("bed_selection"));
    dataSource_->registerReusableViewsWithTableView(*tableView_);
    tableView_->setRowHeight(44);
    tableView_->setSectionHeaderHeight(showsSectionTitle ? 45 : 20);
    tableView_->setSectionFooterHeight(20);
    tableView_->setScrollEnabled(false);
    // The table gets a plain pointer here; the dataSource_ member is what keeps the object alive.
    tableView_->setDataSource(dataSource_.get());
    tableView_->setDelegate(this);
    addFillingSubview(*this, tableView_);
}

QSizeF RoomBedConfigurationsView::sizeThatFits(const QSizeF &size) const
{
    // Three rows give 45 + 132 + 20 = 197 with a section title and 20 + 132 + 20 = 172 without.
    const double rowsHeight = dataSource_->numberOfRows() * tableView_->rowHeight();
    return {size.width(), tableView_->sectionHeaderHeight() + rowsHeight + tableView_->sectionFooterHeight()};
}

void RoomBedConfigurationsView::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // The data source goes first, so that the callback already sees the new choice.
    dataSource_->tableViewDidSelectRowAtIndexPath(table, path);
    if (didPick_)
        didPick_();
}
