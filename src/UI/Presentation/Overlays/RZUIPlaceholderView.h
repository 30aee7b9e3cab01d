#pragma once

#include "Platform/Views/UIView.h"

// An invisible spacer. On an axis without a size, it is the first view to be resized.
class RZUIPlaceholderView : public UIView
{
public:
    explicit RZUIPlaceholderView(const QSizeF &contentSize = {noIntrinsicMetric, noIntrinsicMetric});

    const QSizeF &contentSize() const { return contentSize_; }
    void setContentSize(const QSizeF &size);

    QSizeF intrinsicContentSize() const override { return contentSize_; }
    void setBackgroundColor(const QColor &) override {}

private:
    QSizeF contentSize_;
};
