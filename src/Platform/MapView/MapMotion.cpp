/*
 * Turns gestures, trackpad steps and programmatic requests into a sequence of cameras. Each
 * movement runs through begin(), any number of move() calls and end(), and the listener hears of
 * the start and the finish once, even if several gestures overlap. The subscription glide_ drives
 * whatever continues without a finger: deceleration, an animation or the pause after a trackpad
 * step. Beginning or ending a movement cancels it, so at most one of these runs at a time.
 */
#include "Platform/MapView/MapMotion.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Layers/Animation/CAMediaTimingFunction.h"
#include "Platform/Views/Gestures/UIPanGestureRecognizer.h"
#include "Platform/Views/Gestures/UIPinchGestureRecognizer.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIView.h"

#include <cmath>

MapMotion::MapMotion(UIView &view, Listener listener)
    : view_(view), listener_(std::move(listener)), pan_(std::make_shared<UIPanGestureRecognizer>([this] { drag(); })),
      pinch_(std::make_shared<UIPinchGestureRecognizer>([this] { pinch(); })),
      doubleTap_(std::make_shared<UITapGestureRecognizer>([this] { zoomBy(2, doubleTap_->locationIn(&view_)); })),
      twoFingerTap_(
          std::make_shared<UITapGestureRecognizer>([this] { zoomBy(0.5, twoFingerTap_->locationIn(&view_)); }))
{
    doubleTap_->setNumberOfTapsRequired(2);
    twoFingerTap_->setNumberOfTouchesRequired(2);
    // The delegate is what lets pan and pinch run together.
    for (const std::shared_ptr<UIGestureRecognizer> &recognizer :
         std::initializer_list<std::shared_ptr<UIGestureRecognizer>>{pan_, pinch_, doubleTap_, twoFingerTap_}) {
        recognizer->setDelegate(this);
        view.addGestureRecognizer(recognizer);
    }
    view.setMultipleTouchEnabled(true);
}

// Pan and pinch work simultaneously, but a quick pinch isn't also a tap with two fingers.
bool MapMotion::gestureRecognizerShouldRecognizeWith(UIGestureRecognizer &recognizer, UIGestureRecognizer &other)
{
    return other.view() == &view_ && &recognizer != twoFingerTap_.get() && &other != twoFingerTap_.get();
}

void MapMotion::begin(bool animated)
{
    // A new movement takes over from a running glide or animation without a didMove in between.
    glide_.end();
    // While already moving, isAnimated_ keeps its first value, so didMove reports the same as
    // willMove did.
    if (std::exchange(isMoving_, true))
        return;
    isAnimated_ = animated;
    listener_.willMove(animated);
}

void MapMotion::end()
{
    glide_.end();
    if (std::exchange(isMoving_, false))
        listener_.didMove(isAnimated_);
}

void MapMotion::move(const MapCamera &camera)
{
    camera_ = camera;
    listener_.moved();
}

void MapMotion::resize(const MapCamera &camera)
{
    // Without begin(), a resize at rest reports only the camera change. If it interrupts a
    // movement, end() reports that as finished.
    glide_.end();
    move(camera.clamped());
    end();
}

// Gestures

bool MapMotion::isScrollEnabled() const
{
    return pan_->isEnabled();
}

void MapMotion::setScrollEnabled(bool enabled)
{
    pan_->setEnabled(enabled);
}

bool MapMotion::isZoomEnabled() const
{
    // Pinch stands for all three zoom gestures, which are only switched together.
    return pinch_->isEnabled();
}

void MapMotion::setZoomEnabled(bool enabled)
{
    pinch_->setEnabled(enabled);
    doubleTap_->setEnabled(enabled);
    twoFingerTap_->setEnabled(enabled);
}

void MapMotion::drag()
{
    if (pan_->state() == UIGestureState::Began) {
        listener_.userMoved();
        listener_.dragged();
        begin(false);
        // Distance covered before the pan was recognized is dropped, so the map doesn't jump.
        pan_->setTranslation({}, &view_);
    } else if (pan_->state() == UIGestureState::Changed) {
        move(camera_.moved(pan_->translationIn(&view_)));
        // Resetting makes each translation an increment to the current camera, which a
        // simultaneous pinch may have changed too.
        pan_->setTranslation({}, &view_);
    } else {
        gestureEnded();
    }
}

void MapMotion::pinch()
{
    if (pinch_->state() == UIGestureState::Began || pinch_->state() == UIGestureState::Changed) {
        listener_.userMoved();
        begin(false);
        move(camera_.zoomed(pinch_->scale(), pinch_->locationIn(&view_)));
        // Like the translation, the scale is consumed in increments: two changes of 1.1 zoom by
        // 1.21 in total.
        pinch_->setScale(1);
    } else {
        gestureEnded();
    }
}

void MapMotion::hold()
{
    // An animated change isn't interrupted by a mere touch.
    if (glide_ && !isAnimated_)
        end();
}

void MapMotion::gestureEnded()
{
    const auto isActive = [](const UIGestureRecognizer &recognizer) {
        return recognizer.state() == UIGestureState::Began || recognizer.state() == UIGestureState::Changed;
    };
    // When two gestures overlap, the movement goes on until the last one is over.
    if (isActive(*pan_) || isActive(*pinch_))
        return;
    // A pan that didn't end normally, such as a cancelled one, counts as having no speed, so the
    // map stops at once.
    const QPointF velocity = pan_->state() == UIGestureState::Ended ? pan_->velocityIn(&view_) : QPointF();
    std::hypot(velocity.x(), velocity.y()) > 60 ? glide(velocity) : end();
}

void MapMotion::glide(QPointF velocity)
{
    constexpr double slowing = 4; // per second
    // Speed decays as e^(-4t), so the whole way is a quarter of the initial velocity: 800 points
    // per second carry the map 200 points.
    target_ = camera_.moved(velocity / slowing);
    glide_ = Clock::eachFrame([this, velocity, last = Clock::now()]() mutable {
        // Decay follows the time elapsed, not the number of frames. After 1/60 s about 0.936 of
        // the speed is kept, and 800 points per second have moved the map by 12.9 points.
        const double now = Clock::now(), kept = std::exp(-slowing * (now - std::exchange(last, now)));
        const QPointF delta = velocity * (1 - kept) / slowing;
        velocity *= kept;
        // The listener runs inside move(), so the view is held until this callback is done.
        const auto keptAlive = view_.weak_from_this().lock();
        const bool isOver = std::hypot(velocity.x(), velocity.y()) < 10;
        move(camera_.moved(delta));
        if (isOver)
            end();
    });
}

void MapMotion::step(const MapCamera &camera)
{
    constexpr double longestPause = 0.2;
    listener_.userMoved();
    begin(false);
    move(camera);
    // While the pause runs, target() returns target_, which would otherwise be left over from an
    // earlier movement.
    target_ = camera;
    // Each step cancels the pause of the one before, so didMove comes 0.2 s after the last step.
    glide_ = Clock::after(longestPause, [this] { end(); });
}

// Programmatic changes

void MapMotion::zoomBy(double factor, const QPointF &point)
{
    if (!isZoomEnabled())
        return;
    listener_.userMoved();
    // Starts from the target rather than the current camera, so a second doubling during the first
    // animation ends at four times the scale.
    setCamera(target().zoomed(factor, point), true);
}

void MapMotion::setCamera(const MapCamera &camera, bool animated)
{
    if (camera.size.isEmpty())
        return;
    const MapCamera target = camera.clamped();
    // Without animation, the whole movement is reported before this method returns.
    if (!animated || !UIView::areAnimationsEnabled() || !view_.window()) {
        begin(false);
        move(target);
        end();
        return;
    }
    begin(true);
    target_ = target;
    glide_ = Clock::eachFrame([this, start = camera_, began = Clock::now()] {
        constexpr double duration = 0.35;
        const double time = (Clock::now() - began) / duration;
        const auto keptAlive = view_.weak_from_this().lock();
        // Ends on the exact target, free of rounding errors from the interpolation.
        if (time > 1 - 1e-6) {
            move(target_);
            end();
            return;
        }
        const double part = CAMediaTimingFunction::easeInEaseOut().at(time);
        MapCamera camera = start;
        // Scale changes by equal factors in equal parts: halfway from 1 to 4 it is 2, so zooming
        // looks even.
        camera.scale = start.scale * std::pow(target_.scale / start.scale, part);
        // Zoom around the point that the start and end cameras have in common.
        const double nearing = std::abs(target_.scale / start.scale - 1) < 1e-6
            ? part
            : (1 / camera.scale - 1 / start.scale) / (1 / target_.scale - 1 / start.scale);
        // The remainder picks the shorter way around the world, and likewise for the heading: from
        // 350 to 10 degrees it turns by 20, not by -340.
        camera.center.x += std::remainder(target_.center.x - start.center.x, MKMapSizeWorld) * nearing;
        camera.center.y += (target_.center.y - start.center.y) * nearing;
        camera.heading += std::remainder(target_.heading - start.heading, 360) * part;
        move(camera.clamped());
    });
}
