#pragma once

#include "Platform/Controls/UILabel.h"

// The "no credit card needed tonight" band on wide cards and rows.
class NoCCForTonightView : public UIView
{
public:
    // The heights that cards reserve for the message's two parts and for the extended message.
    static constexpr double maxNoCCViewHeight = 44, maxNoCCDayBeforeViewHeight = 25;

    explicit NoCCForTonightView(const QRectF &frame = {});

    // Shows one sentence instead of two parts.
    void setExtended(bool extended);
    // The bottom of the text, in superview coordinates.
    double actualBottom() const;

    void layoutSubviews() override;

private:
    const std::shared_ptr<UILabel> iconLabel_, boldTextLabel_, regularTextLabel_;
};
