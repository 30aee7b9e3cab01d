/*
 * Places an alert or action sheet over a shade that takes the taps outside it. The frame is
 * computed from the container, the status bar, the keyboard and the height the view asks for. It
 * is applied at every layout of the container, and again inside an animation when the keyboard
 * moves. The shade and the presenter's tint change together as a presentation or dismissal begins.
 */
#include "Platform/Containers/Alerts/AlertPresentationController.h"

#include "Platform/Containers/Alerts/AlertTransition.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIViewController.h"

AlertPresentationController::AlertPresentationController(const std::shared_ptr<UIViewController> &presented,
                                                         const std::shared_ptr<UIViewController> &presenting,
                                                         bool isSheet, std::function<void()> touchedOutside)
    : UIPresentationController(presented, presenting), isSheet_(isSheet), shade_(std::make_shared<UIView>())
{
    shade_->setBackgroundColor(QColor(0, 0, 0, 102));
    shade_->setAutoresizingMask(FlexibleSize);
    shade_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(std::move(touchedOutside)));
    keyboardMoves_ =
        NotificationCenter::observe(UIKeyboardWillChangeFrameNotification, [this](const Notification &notice) {
            // The notification can also come while nothing is presented, when there is no
            // container to measure.
            if (containerView())
                UIView::animate(keyboardAnimation(notice.info), [this] { containerViewWillLayoutSubviews(); });
        });
}

QRectF AlertPresentationController::frameOfPresentedViewInContainerView() const
{
    // Exclude the area covered by the keyboard.
    const QRectF keyboard = UIKeyboard::shared().frame();
    QSizeF all = containerView()->bounds().size();
    // The keyboard's frame is converted to the container's coordinates first. If its top is at 409
    // in a container 667 high, the alert is centred in the upper 409.
    if (!keyboard.isEmpty())
        all.setHeight(std::min(all.height(), containerView()->convertRectFrom(keyboard, nullptr).top()));
    constexpr double alertWidth = 270, margin = 10;
    const double top = UIApplication::shared().statusBarFrame().height() + margin;
    // The shorter side counts, so a sheet is 355 wide on a screen of 375 by 667 in either
    // orientation.
    const double width = isSheet_ ? std::min(all.width(), all.height()) - 2 * margin : alertWidth;
    const double height =
        std::min(all.height() - top - margin, presentedView()->sizeThatFits({width, all.height()}).height());
    // On 375 by 667 with a status bar of 20, top is 30. An alert 150 high gets y = 258.5, rounded
    // to 259; a sheet 200 high gets y = 457. A taller view is cut to 627, and its content must
    // scroll.
    const double y = isSheet_ ? all.height() - margin - height : std::max(top, (all.height() - height) / 2);
    return {std::round((all.width() - width) / 2), std::round(y), width, std::ceil(height)};
}

void AlertPresentationController::setDimmed(bool dimmed)
{
    const auto coordinator = presentedViewController()->transitionCoordinator();
    if (coordinator)
        coordinator->animateAlongsideTransition([this, dimmed](auto &) { shade_->setAlpha(dimmed ? 1 : 0); });
    presentingViewController()->view()->setTintAdjustmentMode(dimmed ? UIViewTintAdjustmentMode::Dimmed
                                                                     : UIViewTintAdjustmentMode::Automatic);
}

void AlertPresentationController::presentationTransitionWillBegin()
{
    shade_->setFrame(containerView()->bounds());
    // Starts transparent, so that the transition has something to fade in. Index 0 puts the shade
    // below the alert.
    shade_->setAlpha(0);
    containerView()->insertSubview(shade_, 0);
    setDimmed(true);
}

void AlertPresentationController::dismissalTransitionWillBegin()
{
    setDimmed(false);
}

void AlertPresentationController::containerViewWillLayoutSubviews()
{
    // The transform is reserved for the transition animation.
    const QRectF place = frameOfPresentedViewInContainerView();
    // Bounds and centre stay valid while the view is scaled, whereas a frame would include the
    // scale.
    presentedView()->setBounds({{}, place.size()});
    presentedView()->setCenter(place.center());
}

std::shared_ptr<UIViewControllerAnimatedTransitioning> AlertPresentationController::animator(bool isPresenting) const
{
    // A sheet keeps the base class's animation; the scaling one is for alerts.
    if (isSheet_)
        return UIPresentationController::animator(isPresenting);
    return std::make_shared<AlertTransition>(isPresenting);
}
