/*
 * Serves the benefits section from a single cell that is kept with the data source. Each request
 * for the row fills the cell again from the stay, and a price change only asks for section 0 to be
 * refreshed. Keeping one cell preserves its expanded state when the row is requested again.
 */
#include "UI/StaySummary/Loyalty/RZResvanaProcessLumaroBenefitsDataSource.h"

#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/StaySummary/Loyalty/RZResvanaProcessLumaroBenefitsCell.h"

RZResvanaProcessLumaroBenefitsDataSource::RZResvanaProcessLumaroBenefitsDataSource(std::shared_ptr<Resvana> stay)
    : stay_(std::move(stay)), cell_(std::make_shared<RZResvanaProcessLumaroBenefitsCell>(18))
{
    // Has to come before the first setHotel(), which runs when the table asks for the cell.
    cell_->setLegendBackgroundVisible(false);
    priceChanges_ = NotificationCenter::observe(RZResvanaPriceBreakdownDidChangeNotification, stay_.get(),
                                                [this](const Notification &) { notifySectionsRefreshed({0}); });
}

std::shared_ptr<UITableViewCell>
RZResvanaProcessLumaroBenefitsDataSource::tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &)
{
    cell_->setHotel(*stay_->hotel(), totalLumaroDiscount(*stay_));
    return cell_;
}

void RZResvanaProcessLumaroBenefitsDataSource::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &)
{
    cell_->toggleExpandedInView(table);
}
