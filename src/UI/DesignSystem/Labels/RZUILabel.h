#pragma once

#include "Platform/Controls/UILabel.h"

// A label that asks for more room than its text takes, such as a pill.
class RZUILabel : public UILabel
{
public:
    using UILabel::UILabel;

    const QSizeF &intrinsicContentSizeInset() const { return inset_; }
    // To be set before the label is laid out.
    void setIntrinsicContentSizeInset(const QSizeF &inset) { inset_ = inset; }
    QSizeF intrinsicContentSize() const override { return UILabel::intrinsicContentSize() + inset_; }

private:
    QSizeF inset_{0, 0};
};
