#pragma once

#include "Platform/Views/Gestures/TouchPressure.h"
#include "Platform/Views/Gestures/UITouch.h"

// Delivers each touch to its gesture recognisers and to the view that was hit.
class TouchDispatcher
{
public:
    static TouchDispatcher &shared();
    ~TouchDispatcher();

    // `finger` identifies the touch; the point is in screen coordinates.
    void touch(int finger, UITouchPhase phase, const QPointF &point, const TouchPressure &pressure = {});
    void cancelAll();

    bool isDispatching() const { return depth_ > 0; }
    // The recognisers that have received a touch and haven't been reset yet.
    const std::vector<std::shared_ptr<UIGestureRecognizer>> &watching() const { return watching_; }
    void stopWatching(const UIGestureRecognizer &recognizer);

private:
    struct Finger
    {
        int id;
        std::shared_ptr<UITouch> touch;
    };

    std::shared_ptr<UITouch> land(const QPointF &point);
    void deliver(const std::shared_ptr<UITouch> &touch);
    void deliverToRecognizers(const std::shared_ptr<UITouch> &touch, const UIEvent &event);
    static bool isTakenByRecognizer(const UITouch &touch);
    void deliverToView(const std::shared_ptr<UITouch> &touch, const UIEvent &event);
    bool beginInView(const std::shared_ptr<UITouch> &touch, const UIEvent &event);
    void resetRecognizers();

    std::vector<Finger> fingers_;
    std::vector<std::shared_ptr<UIGestureRecognizer>> watching_;
    int depth_ = 0;

    // The last touch that counted
    double lastTouchDown_ = -1;
    QPointF lastPoint_;
    int tapCount_ = 0;
};
