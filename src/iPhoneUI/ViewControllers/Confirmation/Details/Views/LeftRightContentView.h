#pragma once

#include "Platform/Controls/UILabel.h"

// Two labels side by side, the second aligned to the trailing edge. One of them takes the width that it needs, up to
// half, and the other wraps in the rest.
class LeftRightContentView : public UIView
{
public:
    enum class ShortLabel { Left, Right };

    LeftRightContentView(const std::shared_ptr<UILabel> &leftLabel, const std::shared_ptr<UILabel> &rightLabel,
                         ShortLabel shortLabel = ShortLabel::Left);
};
