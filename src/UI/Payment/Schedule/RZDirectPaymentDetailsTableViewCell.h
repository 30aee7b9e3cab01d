/*
 * Wraps a PaymentSummaryView in a table cell and forwards the details to it.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/Payment/Schedule/PaymentSummaryView.h"

// The whole payment schedule in one row. Self-sizing.
class RZDirectPaymentDetailsTableViewCell : public UITableViewCell
{
public:
    explicit RZDirectPaymentDetailsTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                                 const QString &reuseIdentifier = {});

    void setDirectPaymentDetails(const RZDirectPaymentDetails &details) { summary_->setDirectPaymentDetails(details); }

private:
    // Created with the cell and kept for its lifetime, so a reused cell needs
    // setDirectPaymentDetails() again to replace the previous texts.
    const std::shared_ptr<PaymentSummaryView> summary_ = std::make_shared<PaymentSummaryView>();
};
