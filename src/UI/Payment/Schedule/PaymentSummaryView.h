#pragma once

#include "Core/DataModel/Reservation/RZDirectPaymentDetails.h"
#include "Platform/Controls/UILabel.h"

// A title, one line for each instalment, and the note about later payments.
class PaymentSummaryView : public UIView
{
public:
    PaymentSummaryView();

    void setDirectPaymentDetails(const RZDirectPaymentDetails &details);
    // For bindings.
    UILabel &scheduleLabel() const { return *scheduleLabel_; }
    UILabel &notifyLabel() const { return *notifyLabel_; }

private:
    const std::shared_ptr<UILabel> scheduleLabel_, notifyLabel_;
};
