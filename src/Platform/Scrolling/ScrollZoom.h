#pragma once

#include <QPointF>

#include <memory>

class QRectF;
class UIPinchGestureRecognizer;
class UIScrollView;
class UIView;

// Zooms a scroll view's content, by gestures or programmatically. The delegate names the view to zoom.
class ScrollZoom
{
public:
    explicit ScrollZoom(UIScrollView &scrollView);

    double scale() const { return scale_; }
    void setScale(double scale, bool animated);
    double maximum() const { return maximum_; }
    void setMaximum(double scale) { maximum_ = scale; }
    bool isPossible() const { return maximum_ > minimum && view(); }

    void zoomToRect(const QRectF &rect, bool animated);
    bool zoomBy(double factor, const QPointF &point);
    const std::shared_ptr<UIPinchGestureRecognizer> &recognizer() const { return pinch_; }

private:
    std::shared_ptr<UIView> view() const;
    // Moves `anchor`, a point of the zoomed view, to `place`, which is relative to the visible area.
    void zoom(double scale, const QPointF &anchor, const QPointF &place, bool animated);
    void zoomAround(double scale, const QPointF &point, bool animated);
    void end();
    void followFingers();

    static constexpr double minimum = 1;

    UIScrollView &scrollView_;
    std::shared_ptr<UIPinchGestureRecognizer> pinch_;
    double scale_ = 1, maximum_ = 1;
};
