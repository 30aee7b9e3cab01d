#pragma once

#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/StaySummary/SummaryLabel.h"

// The property's warning about its prices, such as a tax that may change.
class TaxWarningLabel : public RZInsetLabel
{
public:
    explicit TaxWarningLabel(const QString &warning)
    {
        setTextInsets({5, 5, 5, 5});
        setBackgroundColor(resvanaRedColor05());
        setTextColor(resvanaNavyBlueColor());
        setFont(resvanaBodySmallerLight());
        setNumberOfLines(0);
        setTextAlignment(TextAlignment::Center);
        setText(warning);
    }
};
