#pragma once

#include "Platform/Views/UIView.h"

// Slides down from the top edge of its superview, and up again. While it slides, the last further call waits; earlier
// ones are dropped.
class SlidingNotice : public UIView
{
public:
    explicit SlidingNotice(double minimumHeight);

    void setTapped(std::function<void()> tapped) { tapped_ = std::move(tapped); }
    void animateOut(std::function<void()> completion = {});

protected:
    // `show` sets the content, once the notice may change.
    void animateIn(std::function<void()> show, std::function<void()> completion = {});
    // Holds the notice for that many seconds, unless another call follows.
    void animateInAndOut(std::function<void()> show, double seconds, std::function<void()> completion = {});

    void didMoveToSuperview() override;

private:
    void slideTo(bool isVisible, std::function<void()> completion);

    std::function<void()> tapped_;
    std::function<void()> queuedAnimation_;
    std::shared_ptr<NSLayoutConstraint> shownConstraint_, hiddenConstraint_;
    Subscription hold_;
    bool isSliding_ = false;
};
