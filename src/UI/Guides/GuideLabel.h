#pragma once

#include "UI/DesignSystem/Labels/CopyLabel.h"

// A text of a guide, which shrinks a little to fit. It can be made copyable.
class GuideLabel : public CopyLabel
{
public:
    explicit GuideLabel(const QRectF &frame = {}, bool shouldAllowTextSelection = false)
        : CopyLabel(frame, shouldAllowTextSelection)
    {
        setMinimumScaleFactor(0.8);
    }
};
