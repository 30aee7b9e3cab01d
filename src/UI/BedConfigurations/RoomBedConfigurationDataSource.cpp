/*
 * Fills the table's rows from a bed preference and writes the user's choice back to it. The
 * preference is the source of truth, and checkmarks are only drawn from it.
 */
#include "UI/BedConfigurations/RoomBedConfigurationDataSource.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/BedConfigurations/RoomBedConfigurationCell.h"

static const QString bedCellIdentifier = QStringLiteral("RoomBedConfigurationCell");

void RoomBedConfigurationDataSource::registerReusableViewsWithTableView(UITableView &table)
{
    table.registerClassForCellReuseIdentifier<RoomBedConfigurationCell>(bedCellIdentifier);
}

std::shared_ptr<UITableViewCell> RoomBedConfigurationDataSource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                                const IndexPath &path)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<RoomBedConfigurationCell>(bedCellIdentifier);
    cell->textLabel()->setText(preference_.options().value(path.row));
    // Set for both cases, because a reused cell may still carry another row's checkmark.
    cell->setShowsCheckmark(path.row == preference_.selectedOption());
    return cell;
}

void RoomBedConfigurationDataSource::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    preference_.selectOption(path.row);
    // Only visible rows are updated in place; the others get their mark from the preference when
    // their cells are made. The cast requires that the table shows no cells but this source's.
    for (const IndexPath &row : table.indexPathsForVisibleRows())
        static_cast<RoomBedConfigurationCell &>(*table.cellForRowAtIndexPath(row)).setShowsCheckmark(row == path);
}
