#pragma once

#include "Platform/MapView/MapCamera.h"
#include "Platform/Views/Gestures/UIGestureRecognizer.h"

class UIPanGestureRecognizer;
class UIPinchGestureRecognizer;
class UITapGestureRecognizer;

// Moves a map's camera, by gestures or programmatically.
class MapMotion : public Object, public UIGestureRecognizerDelegate
{
public:
    struct Listener
    {
        std::function<void(bool animated)> willMove, didMove;
        std::function<void()> moved;     // called after each camera change
        std::function<void()> userMoved; // called when the user moves the map away from the requested region
        std::function<void()> dragged;   // called when the user begins to drag the map
    };
    MapMotion(UIView &view, Listener listener);

    const MapCamera &camera() const { return camera_; }
    void setCamera(const MapCamera &camera, bool animated);
    // The target of the running animation, or else the current camera.
    const MapCamera &target() const { return glide_ ? target_ : camera_; }
    // Sets the camera after a resize, without animation.
    void resize(const MapCamera &camera);
    // Zooms around the point, animated.
    void zoomBy(double factor, const QPointF &point);
    // Sets the camera in one of the many small steps of a trackpad, which are one movement together.
    void step(const MapCamera &camera);
    // Stops deceleration on touch down.
    void hold();
    // Whether the user may pan and zoom.
    bool isScrollEnabled() const;
    void setScrollEnabled(bool enabled);
    bool isZoomEnabled() const;
    void setZoomEnabled(bool enabled);

    bool gestureRecognizerShouldRecognizeWith(UIGestureRecognizer &, UIGestureRecognizer &other) override;

private:
    void begin(bool animated);
    void end();
    void move(const MapCamera &camera);
    void drag();
    void pinch();
    void gestureEnded();
    void glide(QPointF velocity);

    UIView &view_;
    const Listener listener_;
    MapCamera camera_, target_;
    std::shared_ptr<UIPanGestureRecognizer> pan_;
    std::shared_ptr<UIPinchGestureRecognizer> pinch_;
    std::shared_ptr<UITapGestureRecognizer> doubleTap_, twoFingerTap_;
    Subscription glide_;
    bool isMoving_ = false, isAnimated_ = false;
};
