/*
 * Loads the final prices of a reservation and then shows its overview and payment schedule in one
 * section. loadContent() shows an activity indicator while the request runs; success leads to
 * showLoadedPrices(), which swaps in the real rows and tells the delegate, and failure is logged
 * and handed to the loading. resetContent() takes the prices away again.
 */
#include "iPadUI/Reserving/Overview/RZResvanaOverviewWithScheduleDataSource.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Reserving/Prices/RZPriceBreakdownParser.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Presentation/Cells/RZActivityIndicatorTableViewCell.h"
#include "iPadUI/Reserving/Editable/FormRows.h"
#include "iPadUI/Reserving/Overview/PaymentScheduleRows.h"
#include "iPadUI/Reserving/Overview/RZResvanaOverviewCell.h"

static std::shared_ptr<RZDataSourceField> activityIndicatorRow()
{
    const auto cell = std::make_shared<RZActivityIndicatorTableViewCell>();
    cell->activityIndicatorView()->startAnimating();
    return rowWithCell(cell, 200);
}

RZResvanaOverviewWithScheduleDataSource::RZResvanaOverviewWithScheduleDataSource(std::shared_ptr<Resvana> stay)
    : resvana_(std::move(stay))
{
    setSections({Section()});
    addonChanges_ =
        NotificationCenter::observe(RZResvanaActiveAddonsDidChangeNotification, resvana_.get(), [this](const auto &) {
            // Extras can change before the prices have arrived, when there is no overview row to
            // refresh.
            if (!overviewCell_)
                return;
            overviewCell_->reloadData();
            notifyItemsRefreshedAtIndexPaths({{0, 0}}); // the row is taller with an extra and its price
        });
}

void RZResvanaOverviewWithScheduleDataSource::loadContent()
{
    setSections({{activityIndicatorRow()}});
    loadContentWithBlock([this](const std::shared_ptr<RZLoading> &loading) {
        prices_.load(resvana_, [this, loading](const Error &error) {
            if (!error)
                return loading->updateWithContent([this](RZDataSource &) { showLoadedPrices(); });
            // An answer that came but couldn't be read is logged apart from the rest; errors of
            // any other domain count as connection errors.
            const bool isUnreadable = error.domain() == RZPriceBreakdownParserErrorDomain;
            EventLog::skrell(isUnreadable ? "bookprocessinfo_json_error" : "bookprocessinfo_connection_error",
                             SkrellType::Error);
            loading->doneWithError(error);
        });
    });
}

void RZResvanaOverviewWithScheduleDataSource::resetContent()
{
    // Comes first, as an answer still on its way could put back the prices that the next line
    // removes.
    prices_.cancel();
    resvana_->resetPriceBreakdown();
    RZFieldListDataSource::resetContent();
}

void RZResvanaOverviewWithScheduleDataSource::showLoadedPrices()
{
    const auto cell = std::make_shared<RZResvanaOverviewCell>(resvana_, RZResvanaOverviewCell::LumaroLine::Hidden);
    cell->setSeparatorInset({});
    // The reference is weak and the row keeps the cell alive, so it becomes null by itself once
    // the cell is gone.
    overviewCell_ = cell;
    trackPaymentScheduleStages(*resvana_);
    Section rows = paymentScheduleRows(*resvana_);
    // The overview has to be the first row: the observer of the extras refreshes it at {0, 0}.
    rows.insert(rows.begin(), rowWithCell(cell));
    cell->setAccessibilityTraits(TraitNone); // in a low window, Tab reaches the fields only through this row
    setSections({rows});
    notifySectionsRefreshed({0});
    // The delegate hears of it last, when the new rows are already in place.
    if (overviewDelegate_)
        overviewDelegate_->resvanaOverviewDataSourceDidLoadDirectPaymentDetails(resvana_->directPaymentDetails());
}
