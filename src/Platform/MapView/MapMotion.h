#pragma once

#include "Platform/MapView/MapCamera.h"
#include "Platform/Views/UIGestureRecognizer.h"

class UIPanGestureRecognizer;
class UIPinchGestureRecognizer;
class UITapGestureRecognizer;

// Moves the camera of a map, after the fingers on a view or to where it is asked to go.
class MapMotion : public Object, public UIGestureRecognizerDelegate
{
public:
    struct Listener
    {
        std::function<void(bool animated)> willMove, didMove;
        std::function<void()> moved; // each time the camera has changed
        std::function<void()> taken; // by the traveller, away from where it was sent
    };
    MapMotion(UIView &view, Listener listener);

    const MapCamera &camera() const { return camera_; }
    void setCamera(const MapCamera &camera, bool animated);
    // Where the camera is going, or else where it is.
    const MapCamera &target() const { return glide_ ? target_ : camera_; }
    // No movement; what the view shows is laid out anew.
    void resize(const MapCamera &camera);
    void zoomBy(double factor, const QPointF &point);
    // A finger has landed: the map no longer glides.
    void hold();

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
