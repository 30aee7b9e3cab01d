/*
 * Holds one content view and its margins. The margin setters share one helper, which requests
 * layout when a value really changes.
 */
#pragma once

#include "Platform/Views/UIView.h"

// Adds top and side margins to a view without changing its height.
class RZGenericContainerView : public UIView
{
public:
    using UIView::UIView;

    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    void setContentView(const std::shared_ptr<UIView> &view);

    double topMargin() const { return margins_.top; }
    void setTopMargin(double margin) { setMargin(margins_.top, margin); }
    double leftSideMargin() const { return margins_.left; }
    void setLeftSideMargin(double margin) { setMargin(margins_.left, margin); }
    double rightSideMargin() const { return margins_.right; }
    void setRightSideMargin(double margin) { setMargin(margins_.right, margin); }

    // Left and right are physical sides here and aren't swapped in right-to-left layouts.
    void layoutSubviews() override;

private:
    // Assigns in place, so `margin` must refer to a field of margins_.
    void setMargin(double &margin, double value);

    std::shared_ptr<UIView> contentView_;
    UIEdgeInsets margins_;
};
