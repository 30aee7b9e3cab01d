/*
 * Shows the progress steps in one row of height 44, with a deal's banner as the section header.
 * Without a banner headerView_ stays null and the header's height is 0; otherwise the table works
 * out the height itself.
 */
#include "iPadUI/Reserving/Sections/RZResvanaProgressDataSource.h"

#include "Platform/Views/Arrangement.h"
#include "UI/ReservationForm/Progress/ResvanaProgressStepsCell.h"
#include "UI/StaySummary/ResvanaProcessDealHeaderView.h"
#include "iPadUI/Reserving/Editable/FormRows.h"

RZResvanaProgressDataSource::RZResvanaProgressDataSource(const Resvana &stay)
{
    setSections({{rowWithCell(std::make_shared<ResvanaProgressStepsCell>(), 44)}});
    if (const auto banner = ResvanaProcessDealHeaderView::forResvana(stay)) {
        headerView_ = std::make_shared<UIView>();
        addFillingSubview(*headerView_, banner, {20, 46, 9, 46});
    }
}

double RZResvanaProgressDataSource::tableViewHeightForHeaderInSection(UITableView &, int)
{
    return headerView_ ? UITableViewAutomaticDimension : 0;
}
