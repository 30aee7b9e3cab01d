/*
 * Adds up the movement of the middle of all lowered fingers and begins a pan once that sum is long
 * enough in an accepted direction. Each touch callback updates last_, the middle that the next
 * movement is measured from, and landing or moving also records a sample for the velocity. The
 * edge variant reuses this path, but first checks where the touch lands and then demands an inward
 * direction through isBeginning().
 */
#include "Platform/Views/Gestures/UIPanGestureRecognizer.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Views/Gestures/MousePointer.h"
#include "Platform/Views/Gestures/UISwipeGestureRecognizer.h"
#include "Platform/Views/UIWindow.h"

static constexpr double dragThreshold = 10; // the distance at which a touch becomes a drag
static constexpr double sampledTime = 0.1;  // the time window for computing velocity

// Vectors are rotated and scaled by a view's transform, but not translated.
static QPointF directionIn(const QPointF &delta, const UIView *view)
{
    // Converting the origin as well and subtracting it cancels the translation, leaving only
    // rotation and scale.
    return view ? view->convertPointFrom(delta, nullptr) - view->convertPointFrom(QPointF(), nullptr) : delta;
}

QPointF UIPanGestureRecognizer::middle() const
{
    QPointF sum;
    size_t down = 0;
    for (const auto &touch : touches()) {
        if (touch->phase() != UITouchPhase::Ended && touch->phase() != UITouchPhase::Cancelled) {
            sum += touch->locationIn(nullptr);
            ++down;
        }
    }
    // With no finger left, the old middle stands, so the last lift adds no jump.
    return down ? sum / double(down) : last_;
}

void UIPanGestureRecognizer::sample(double time)
{
    samples_.push_back({time, delta_});
    // Drops the oldest sample only while the next one is old enough to span the window alone. With
    // samples at 0, 0.05, 0.12 and 0.16 s, the first goes because 0.16 - 0.05 reaches 0.1, and the
    // one at 0.05 stays.
    while (samples_.size() > 2 && time - samples_[1].time >= sampledTime)
        samples_.pop_front();
}

QPointF UIPanGestureRecognizer::translationIn(const UIView *view) const
{
    return directionIn(delta_, view);
}

void UIPanGestureRecognizer::setTranslation(const QPointF &translation, const UIView *view)
{
    const QPointF delta =
        view ? view->convertPointTo(translation, nullptr) - view->convertPointTo(QPointF(), nullptr) : translation;
    // Shifts the earlier samples by the same amount, so their differences, and with them the
    // velocity, survive a reset of the translation.
    for (Sample &sample : samples_)
        sample.point += delta - delta_;
    delta_ = delta;
}

QPointF UIPanGestureRecognizer::velocityIn(const UIView *view) const
{
    // A touch that paused before lifting has no velocity.
    if (samples_.size() < 2 || Clock::now() - samples_.back().time > sampledTime)
        return {};
    const double time = samples_.back().time - samples_.front().time;
    // Samples with equal timestamps would otherwise divide by zero.
    return time > 0 ? directionIn((samples_.back().point - samples_.front().point) / time, view) : QPointF();
}

bool UIPanGestureRecognizer::isBeginning(const QPointF &delta) const
{
    return std::hypot(delta.x(), delta.y()) >= dragThreshold;
}

void UIPanGestureRecognizer::touchesBegan(const UITouches &, const UIEvent &event)
{
    ++down_;
    // Measures from the new middle without touching delta_. If a second finger lands at x = 200
    // beside one at 100, the middle jumps to 150, but the translation must not.
    last_ = middle();
    // Too many fingers only prevent a pan from beginning; one under way carries on.
    if (down_ > most_ && state() == UIGestureState::Possible)
        setState(UIGestureState::Failed);
    sample(event.timestamp);
}

void UIPanGestureRecognizer::touchesMoved(const UITouches &, const UIEvent &event)
{
    const QPointF now = middle();
    delta_ += now - last_;
    last_ = now;
    sample(event.timestamp);
    if (state() != UIGestureState::Possible)
        setState(UIGestureState::Changed);
    else if (isBeginning(delta_))
        setState(UIGestureState::Began);
    else if (UIPanGestureRecognizer::isBeginning(delta_))
        setState(UIGestureState::Failed); // a drag in another direction, which others may be waiting to recognise
}

void UIPanGestureRecognizer::touchesEnded(const UITouches &, const UIEvent &)
{
    --down_;
    // Lifting one of several fingers also moves the middle, so it is taken anew before the next
    // move.
    last_ = middle();
    if (down_ == 0)
        setState(state() == UIGestureState::Possible ? UIGestureState::Failed : UIGestureState::Ended);
}

void UIPanGestureRecognizer::reset()
{
    // last_ can stay, because touchesBegan() sets it before a move uses it.
    down_ = 0;
    delta_ = {};
    samples_.clear();
}

void UIScreenEdgePanGestureRecognizer::touchesBegan(const UITouches &touches, const UIEvent &event)
{
    constexpr double reach = 20;
    const QPointF point = touches.front()->locationIn(nullptr);
    const QSizeF size = touches.front()->window()->bounds().size();
    // How far the touch is from the chosen edge: at x = 385 in a window 400 wide, it is 15 from
    // the right edge and within reach.
    const double distance = edge_ == Qt::LeftEdge ? point.x()
        : edge_ == Qt::RightEdge                  ? size.width() - point.x()
        : edge_ == Qt::TopEdge                    ? point.y()
                                                  : size.height() - point.y();
    if (distance > reach || MousePointer::shared().isPressed)
        setState(UIGestureState::Failed);
    else
        UIPanGestureRecognizer::touchesBegan(touches, event);
}

bool UIScreenEdgePanGestureRecognizer::isBeginning(const QPointF &delta) const
{
    const bool isLevel = edge_ == Qt::LeftEdge || edge_ == Qt::RightEdge;
    const double inwards = edge_ == Qt::LeftEdge ? delta.x()
        : edge_ == Qt::RightEdge                 ? -delta.x()
        : edge_ == Qt::TopEdge                   ? delta.y()
                                                 : -delta.y();
    // The inward part must outweigh the sideways part. From the left edge, (12, 5) begins the pan,
    // while (5, 12) is long enough but refused here, which makes touchesMoved() fail it.
    return UIPanGestureRecognizer::isBeginning(delta) && inwards > std::abs(isLevel ? delta.y() : delta.x());
}

bool UIScreenEdgePanGestureRecognizer::isAwaitedBy(const UIGestureRecognizer &other) const
{
    const bool isPan = dynamic_cast<const UIPanGestureRecognizer *>(&other);
    // Edge pans are pans too and have to be excluded, or two of them would wait for each other.
    return (isPan && !dynamic_cast<const UIScreenEdgePanGestureRecognizer *>(&other))
        || dynamic_cast<const UISwipeGestureRecognizer *>(&other);
}
