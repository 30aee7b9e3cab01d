#pragma once

#include "UI/DesignSystem/Labels/RZRoundedLabel.h"

// A rounded label with padding given as a fraction of the text size. Shown only in the catalogue.
class RZPaddedRoundedLabel : public RZRoundedLabel
{
public:
    using RZRoundedLabel::RZRoundedLabel;

    const QSizeF &relativePadding() const { return relativePadding_; }
    void setRelativePadding(const QSizeF &padding)
    {
        relativePadding_ = padding.expandedTo({0, 0});
        invalidateIntrinsicContentSize();
    }

    QSizeF intrinsicContentSize() const override
    {
        const QSizeF size = RZRoundedLabel::intrinsicContentSize();
        return {size.width() * (1 + relativePadding_.width()), size.height() * (1 + relativePadding_.height())};
    }

private:
    QSizeF relativePadding_{0, 0};
};
