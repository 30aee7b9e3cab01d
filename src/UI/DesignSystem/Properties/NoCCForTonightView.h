#pragma once

#include "Platform/Controls/UILabel.h"

// The band on wide cards and rows that says that tonight can be reserved without a credit card.
class NoCCForTonightView : public UIView
{
public:
    // What cards reserve for the two parts of the message, and for the extended one.
    static constexpr double maxNoCCViewHeight = 44, maxNoCCDayBeforeViewHeight = 25;

    explicit NoCCForTonightView(const QRectF &frame = {});

    // One sentence in place of two parts.
    void setExtended(bool extended);
    // In the superview, where the text ends.
    double actualBottom() const;

    void layoutSubviews() override;

private:
    const std::shared_ptr<UILabel> iconLabel_, boldTextLabel_, regularTextLabel_;
};
