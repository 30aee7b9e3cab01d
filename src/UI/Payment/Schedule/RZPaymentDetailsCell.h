/*
 * Declares a table cell for a single instalment, whose texts come from a formatter that the caller
 * supplies.
 */
#pragma once

#include "Core/Reserving/RZDirectPaymentScheduleFormatter.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

// When the user pays, and how much. Self-sizing.
class RZPaymentDetailsCell : public UITableViewCell
{
public:
    explicit RZPaymentDetailsCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                  const QString &reuseIdentifier = {});

    // The formatter is used during the call and not kept.
    void configureForSchedule(const RZDirectPaymentSchedule &entry, const RZDirectPaymentScheduleFormatter &formatter);

private:
    const std::shared_ptr<UILabel> paymentDateLabel_, priceLabel_;
};
