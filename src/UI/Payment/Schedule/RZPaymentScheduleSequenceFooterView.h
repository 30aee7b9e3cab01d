#pragma once

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableViewHeaderFooterView.h"

// The note under a list of instalments. Self-sizing.
class RZPaymentScheduleSequenceFooterView : public UITableViewHeaderFooterView
{
public:
    explicit RZPaymentScheduleSequenceFooterView(const QString &reuseIdentifier = {});

    UILabel &label() const { return *label_; }

private:
    const std::shared_ptr<UILabel> label_;
};
