#pragma once

#include "Platform/Views/UIView.h"

// Draws a thin rounded frame behind the view that fills it.
class RZContainerView : public UIView
{
public:
    using UIView::UIView;

    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    void setContentView(const std::shared_ptr<UIView> &view);

    // Also sets the content view's background.
    void setBackgroundColor(const QColor &color) override;
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    std::shared_ptr<UIView> contentView_;
};
