#pragma once

#include "Platform/Views/UIView.h"

// Takes up room and shows nothing. In a direction without a size it gives way before anything else does.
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
