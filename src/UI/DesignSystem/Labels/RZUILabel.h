#pragma once

#include "Platform/Controls/UILabel.h"

// A label whose intrinsic size is larger than its text, such as a pill.
class RZUILabel : public UILabel
{
public:
    using UILabel::UILabel;

    const QSizeF &intrinsicContentSizeInset() const { return inset_; }
    // Set this before the first layout.
    void setIntrinsicContentSizeInset(const QSizeF &inset) { inset_ = inset; }
    QSizeF intrinsicContentSize() const override { return UILabel::intrinsicContentSize() + inset_; }

private:
    QSizeF inset_{0, 0};
};
