#pragma once

#include "Platform/Views/UIView.h"

// Places its subviews at their natural sizes in lines, wrapping like text.
class TagListView : public UIView
{
public:
    explicit TagListView(double spacing) : spacing_(spacing) {}

    QSizeF sizeThatFits(const QSizeF &size) const override;
    QSizeF intrinsicContentSize() const override { return {noIntrinsicMetric, 0}; }
    std::optional<double> intrinsicHeightForWidth(double width) const override;
    void layoutSubviews() override;

private:
    // From left to right.
    std::vector<QRectF> tagFrames(double width) const;

    const double spacing_;
};
