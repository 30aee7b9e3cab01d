/*
 * Slides a toast in and out by switching between two sets of constraints and animating the host's
 * layout. showIn() starts the entry, whose end starts the timer; the timer, a tap or the end of
 * the session leads to hide(), which removes the view after the exit.
 */
#include "UI/Presentation/Alerts/ToastView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIAccessibility.h"

ToastView::ToastView(const ToastMessage &toast) : toast_(toast), textLabel_(std::make_shared<UILabel>())
{
    setTranslatesAutoresizingMaskIntoConstraints(false);
    setBackgroundColor(toast.backgroundColor);
    setAlpha(toast.alpha);
    setClipsToBounds(true);
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { tapped(); }));

    textLabel_->setText(toast.text);
    textLabel_->setTextColor(toast.textColor);
    textLabel_->setFont(toast.font);
    textLabel_->setTextAlignment(TextAlignment::Center);
    textLabel_->setNumberOfLines(0);
    addFillingSubview(*this, textLabel_, {10, 15, 10, 15});
}

void ToastView::showIn(UIView &host)
{
    constexpr double margin = 10, gap = 15;
    const auto bar = toast_.belowSubview;
    if (bar)
        host.insertSubviewBelow(sharedPointerTo(*this), bar.get());
    else
        host.addSubview(sharedPointerTo(*this));
    // With this edge at 800, the hidden toast has its top at 800 and the shown one its bottom at
    // 785.
    const LayoutYAnchor edge = bar ? bar->top() : host.bottom();
    hiddenConstraints_ = {top() == edge};
    shownConstraints_ = {bottom() == edge - gap};
    // Centring applies the leading margin to both sides: in a host 400 wide, the toast gets at
    // most 380.
    activate({centerX() == host.centerX(), leading() >= host.leading() + margin});
    activate(hiddenConstraints_);
    // Fixes the hidden position as the starting point; otherwise the toast wouldn't slide from
    // there.
    host.layoutIfNeeded();

    // The two sets contradict each other, so one must be off before the other goes on.
    deactivate(hiddenConstraints_);
    activate(shownConstraints_);
    UIView::animate(
        {.duration = 0.7, .springDamping = 0.5, .springVelocity = 1}, [&] { host.layoutIfNeeded(); },
        guarded(this, [this](bool) { scheduleDismissal(); }));
    announceToAccessibility(toast_.text);
}

void ToastView::scheduleDismissal()
{
    // The toast may have been tapped during its entry and needs no timer then.
    if (!isHiding_)
        hideTimer_ = Clock::after(toast_.autoHideTime, [this] { hide(); });
}

void ToastView::hide()
{
    // Several triggers can call this, but only the first starts the exit.
    if (std::exchange(isHiding_, true) || !superview())
        return;
    hideTimer_ = {};
    deactivate(shownConstraints_);
    activate(hiddenConstraints_);
    UIView::animate(
        0.3, [this] { superview()->layoutIfNeeded(); }, guarded(this, [this](bool) { removeFromSuperview(); }));
}

void ToastView::tapped()
{
    if (isHiding_)
        return;
    const auto onCloseByTap = toast_.onCloseByTap; // a copy: the callback may destroy the screen
    hide();
    if (onCloseByTap)
        onCloseByTap();
}

void ToastView::layoutSubviews()
{
    // Half the height keeps the ends round for any number of lines: 40 high gives a radius of 20.
    layer()->setCornerRadius(bounds().height() / 2);
}
