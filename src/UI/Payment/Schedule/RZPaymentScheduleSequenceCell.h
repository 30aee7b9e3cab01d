/*
 * Declares a table row that is built once and can then be filled again for another instalment.
 */
#pragma once

#include "Core/Reserving/RZDirectPaymentScheduleFormatter.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

// One instalment: its share, when it is due, and the amount. Self-sizing.
class RZPaymentScheduleSequenceCell : public UITableViewCell
{
public:
    explicit RZPaymentScheduleSequenceCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                           const QString &reuseIdentifier = {});

    // Replaces all three texts, so nothing of an earlier instalment is left in a reused cell.
    void configureForSchedule(const RZDirectPaymentSchedule &entry, const RZDirectPaymentScheduleFormatter &formatter);
    UILabel &dueDateLabel() const { return *dueDateLabel_; }

private:
    const std::shared_ptr<UILabel> sequenceAndPercentageLabel_, dueDateLabel_, priceLabel_;
};
