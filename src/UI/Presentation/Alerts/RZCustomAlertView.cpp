/*
 * Builds the alert's box from three stacked parts: a container for the custom view, the message
 * and a container for the buttons. The constructor sets up the fixed frame of constraints once;
 * the two setters later swap only what is inside the containers. The box has no height of its own
 * but grows with these parts.
 */
#include "UI/Presentation/Alerts/RZCustomAlertView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double standardSpacing = 8;

RZCustomAlertView::RZCustomAlertView()
    : alertBackgroundView_(std::make_shared<UIView>()), customViewContainerView_(std::make_shared<UIView>()),
      actionButtonContainerView_(std::make_shared<UIView>()), messageLabel_(std::make_shared<UILabel>()),
      closeButton_(::closeButton(resvanaFontWithSize(16), resvanaBrightBlueColor()))
{
    constexpr double padding = 30, topPadding = 38, aboveMessage = 15, bottomPadding = 20, fromCorner = 10;
    alertBackgroundView_->setBackgroundColor(QColor(247, 247, 247));
    alertBackgroundView_->layer()->setCornerRadius(10);
    messageLabel_->setFont(resvanaTitleLight());
    messageLabel_->setTextColor(resvanaGrayColor01());
    messageLabel_->setTextAlignment(TextAlignment::Center);
    // Zero means no limit, so a long message wraps and makes the box taller.
    messageLabel_->setNumberOfLines(0);

    UIView &box = *alertBackgroundView_;
    addConstrainedSubviews(*this, {alertBackgroundView_, closeButton_});
    addConstrainedSubviews(box, {customViewContainerView_, messageLabel_, actionButtonContainerView_});
    // The vertical chain from the box's top to its bottom determines its height. A custom view
    // container of 100, a message of 40 and a button container of 48 give 38 + 100 + 15 + 40 + 8 +
    // 48 + 20 = 269, if that is within 95% of the view.
    activate({
        box.centerX() == centerX(),
        box.centerY() == centerY(),
        box.width() == width() * 0.9,
        box.height() <= height() * 0.95,
        closeButton_->top() == box.top() + fromCorner,
        closeButton_->leading() == box.leading() + fromCorner,

        customViewContainerView_->leading() == box.leading() + padding,
        customViewContainerView_->trailing() == box.trailing() - padding,
        messageLabel_->leading() == box.leading() + padding,
        messageLabel_->trailing() == box.trailing() - padding,
        actionButtonContainerView_->leading() == box.leading() + standardSpacing,
        actionButtonContainerView_->trailing() == box.trailing() - standardSpacing,

        customViewContainerView_->top() == box.top() + topPadding,
        messageLabel_->top() == customViewContainerView_->bottom() + aboveMessage,
        actionButtonContainerView_->top() == messageLabel_->bottom() + standardSpacing,
        actionButtonContainerView_->bottom() == box.bottom() - bottomPadding,
        // Collapses to the height of its content.
        (customViewContainerView_->height() == 0).withPriority(UILayoutPriorityFittingSizeLevel),
        (actionButtonContainerView_->height() == 0).withPriority(UILayoutPriorityFittingSizeLevel),
    });
}

// Replaces the previous custom view. With null the container stays empty and its low-priority zero
// height takes effect.
void RZCustomAlertView::setCustomView(const std::shared_ptr<UIView> &view)
{
    if (customView_)
        customView_->removeFromSuperview();
    customView_ = view;
    if (view)
        addFillingSubview(*customViewContainerView_, view, {standardSpacing, 0, standardSpacing, 0});
}

void RZCustomAlertView::setActionButtons(std::vector<std::shared_ptr<UIButton>> buttons)
{
    constexpr double buttonHeight = 40;
    // The controller sets new buttons at every appearance, so the old ones must go first or they
    // would pile up.
    for (const auto &button : actionButtons_)
        button->removeFromSuperview();
    actionButtons_ = std::move(buttons);
    UIView &container = *actionButtonContainerView_;
    // Holds the edge that the next button hangs from: the container's top at first, then the
    // bottom of the button before.
    LayoutYAnchor above = container.top();
    for (const auto &button : actionButtons_) {
        addConstrainedSubviews(container, {button});
        activate({
            button->leading() == container.leading() + standardSpacing,
            button->trailing() == container.trailing() - standardSpacing,
            button->top() == above + standardSpacing,
            button->height() == buttonHeight,
        });
        above = button->bottom();
    }
    // Closes the chain, which gives the container its height: two buttons need 8 + 40 + 8 + 40 =
    // 96. Without buttons there is nothing to tie, and the container collapses.
    if (!actionButtons_.empty())
        activate({actionButtons_.back()->bottom() == container.bottom()});
}
