#pragma once

#include "Platform/Controls/UILabel.h"

// A circle around one character, a pill around more.
class RZCircularButtonBadgeLabel : public UILabel
{
public:
    using UILabel::UILabel;

    QSizeF intrinsicContentSize() const override
    {
        constexpr double padding = 4;
        const QSizeF text = UILabel::intrinsicContentSize() + QSizeF(padding, padding);
        return {std::max(text.width(), text.height()), text.height()};
    }
};
