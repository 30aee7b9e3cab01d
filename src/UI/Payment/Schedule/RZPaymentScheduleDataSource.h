#pragma once

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Reserving/RZDirectPaymentScheduleFormatter.h"
#include "DataSources/RZDataSource.h"

// The section of the tablet form that lists the instalments. It exists only while there is a schedule to show.
class RZPaymentScheduleDataSource : public RZDataSource
{
public:
    explicit RZPaymentScheduleDataSource(const Resvana &stay);

    // Null removes the section.
    void updateDirectPaymentDetails(const RZDirectPaymentDetails *details);

    void resetContent() override;
    int numberOfSections() override;
    void registerReusableViewsWithTableView(UITableView &table) override;

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(details_.paymentSchedules.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &) override;
    double tableViewHeightForFooterInSection(UITableView &, int) override;
    std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &table, int) override;

private:
    const RZDirectPaymentScheduleFormatter formatter_;
    RZDirectPaymentDetails details_;
};
