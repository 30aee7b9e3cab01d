#pragma once

#include "Platform/Views/UITouch.h"

// Brings each touch to the recognisers that watch it and to the view it landed on.
class TouchDispatcher
{
public:
    static TouchDispatcher &shared();

    // A finger, told apart by its id, at a point of the screen.
    void touch(int finger, UITouchPhase phase, const QPointF &point);
    void cancelAll();

    bool isDispatching() const { return depth_ > 0; }
    // The recognisers that have seen a touch and aren't back at their beginning.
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
    void deliverToView(const std::shared_ptr<UITouch> &touch, const UIEvent &event);
    void resetRecognizers();

    std::vector<Finger> fingers_;
    std::vector<std::shared_ptr<UIGestureRecognizer>> watching_;
    int depth_ = 0;

    double lastTouchDown_ = -1;
    QPointF lastPoint_;
    int tapCount_ = 0;
};
