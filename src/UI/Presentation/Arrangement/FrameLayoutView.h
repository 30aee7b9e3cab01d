#pragma once

#include "Platform/Views/UIView.h"

// One run of a view's layout function, which either only measures or also sets the frames. Coordinates start at the
// leading edge and are mirrored in right-to-left layouts.
class FrameLayout
{
public:
    enum class Purpose { Measure, Place };

    FrameLayout(const UIView &container, double width, Purpose purpose);

    double width() const { return width_; }
    void place(UIView &view, const QRectF &frame) const;
    // Places the view at its fitting size, with its middle at `centerY`. Returns the frame.
    QRectF placeCentered(UIView &view, double x, double centerY) const;
    // Places the view between the margins, `gap` below `y`, at the height it needs, and returns its bottom. A hidden
    // view takes no space, so the result is `y`.
    double stack(UIView &view, double y, double gap, double leadingMargin = 0, double trailingMargin = 0) const;

    // In whole points.
    static QSizeF fittingSize(const UIView &view, double width = 10000);

private:
    double width_;
    bool isMirrored_;
    Purpose purpose_;
};

// A view whose height follows from its width. One function measures it and lays it out, without constraints, which
// suits the rows of long lists. Call setNeedsLayout() when the content changes.
class FrameLayoutView : public UIView
{
public:
    using UIView::UIView;

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

protected:
    void addSubviews(const std::vector<std::shared_ptr<UIView>> &views);
    // Returns the size of the content.
    virtual QSizeF arrange(const FrameLayout &layout) const = 0;
};
