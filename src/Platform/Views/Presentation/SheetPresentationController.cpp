/*
 * Sizes and centres form and page sheets within their container, and dims what lies behind them.
 * The frame is worked out from the container's current bounds at each request. The shade is
 * created as the presentation begins, and its alpha then follows the presentation and dismissal
 * transitions.
 */
#include "Platform/Views/Presentation/SheetPresentationController.h"

#include "Platform/Views/UIViewController.h"

QRectF SheetPresentationController::frameOfPresentedViewInContainerView() const
{
    const QSizeF room = containerView()->bounds().size();
    const bool isForm = presentationStyle() == UIModalPresentationStyle::FormSheet;
    QSizeF size = isForm ? QSizeF(540, 620) : QSizeF(std::min(room.width(), room.height()), room.height());
    const QSizeF preferred = presentedViewController()->preferredContentSize();
    if (isForm && !preferred.isEmpty())
        size = preferred;
    // A 1024 by 768 container gives a form sheet of 540 by 620 at (242, 74) and a page sheet of
    // 768 by 768 at (128, 0).
    size = size.boundedTo(room);
    return {std::round((room.width() - size.width()) / 2), std::round((room.height() - size.height()) / 2),
            size.width(), size.height()};
}

std::optional<UITraitCollection> SheetPresentationController::overrideTraitCollection() const
{
    if (presentationStyle() != UIModalPresentationStyle::FormSheet)
        return {};
    return UITraitCollection{UIUserInterfaceSizeClass::Compact, UIUserInterfaceSizeClass::Regular};
}

void SheetPresentationController::presentationTransitionWillBegin()
{
    shade_ = std::make_shared<UIView>(containerView()->bounds());
    shade_->setAutoresizingMask(FlexibleSize);
    shade_->setBackgroundColor(QColor(0, 0, 0, 102));
    shade_->setAlpha(0);
    // Index 0 keeps the shade behind the presented view.
    containerView()->insertSubview(shade_, 0);
    if (presentationStyle() == UIModalPresentationStyle::FormSheet) {
        presentedView()->layer()->setCornerRadius(6);
        presentedView()->setClipsToBounds(true);
    }
    presentedViewController()->transitionCoordinator()->animateAlongsideTransition(
        [this](auto &) { shade_->setAlpha(1); });
}

void SheetPresentationController::dismissalTransitionWillBegin()
{
    // The base class's leave() calls this without starting a transition, so there may be no
    // coordinator.
    if (const auto coordinator = presentedViewController()->transitionCoordinator())
        coordinator->animateAlongsideTransition([this](auto &) { shade_->setAlpha(0); });
}
