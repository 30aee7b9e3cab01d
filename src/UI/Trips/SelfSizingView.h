#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

// A view that is laid out with frames, and can be placed with constraints as well.
class SelfSizingView : public FrameLayoutView
{
public:
    void contentDidChange()
    {
        invalidateIntrinsicContentSize();
        setNeedsLayout();
    }

    // The height follows once the width is known.
    QSizeF intrinsicContentSize() const override { return {noIntrinsicMetric, 0}; }
    std::optional<double> intrinsicHeightForWidth(double width) const override
    {
        return sizeThatFits({width, 0}).height();
    }
};
