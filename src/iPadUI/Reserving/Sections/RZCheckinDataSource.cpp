/*
 * Shows a single row for the hour of arrival and writes a changed time straight into the
 * reservation. The callback shares ownership of the reservation, and the row's action opens the
 * cell's own picker.
 */
#include "iPadUI/Reserving/Sections/RZCheckinDataSource.h"

#include "UI/StaySummary/Arrival/CheckinTableViewCell.h"
#include "UI/StaySummary/Arrival/RKCheckinSectionHeaderView.h"
#include "iPadUI/Reserving/Editable/FormRows.h"

RZCheckinDataSource::RZCheckinDataSource(const std::shared_ptr<Resvana> &stay)
    : RZEditableDetailsDataSource(stay), headerView_(std::make_shared<RKCheckinSectionHeaderView>())
{
    const auto cell = std::make_shared<CheckinTableViewCell>(
        [stay](CheckinTableViewCell &changed) { stay->hourOfArrival = changed.checkinTime(); });
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    setSections({{rowWithAction(cell, [cell](const auto &anchor) { cell->openPickerCheckin(anchor); })}});
}
