/*
 * Assembles the popup's panel as a vertical stack whose last row is itself a column of buttons.
 * The close button's state is kept by the title bar, and this view only forwards to it. Action
 * buttons go into the inner column, so they stay below the content whenever they are added.
 */
#include "UI/Presentation/Popups/RZPopupView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Presentation/Popups/RZPopupConstants.h"
#include "UI/Presentation/Popups/RZPopupTitleBar.h"

RZPopupView::RZPopupView(const std::shared_ptr<UIView> &contentView)
    : titleBar_(std::make_shared<RZPopupTitleBar>()),
      buttonsStackView_(columnOf({}, RZPopupConstants::spacingBetweenButtons))
{
    layer()->setCornerRadius(RZPopupConstants::cornerRadius);
    // Without clipping, the title bar's white background would paint over the rounded corners.
    setClipsToBounds(true);
    setTintColor(RZPopupConstants::viewTint());
    buttonsStackView_->setLayoutMargins(RZPopupConstants::marginsAroundButtons);
    // The margins set above affect the arranged buttons only while this is on.
    buttonsStackView_->setLayoutMarginsRelativeArrangement(true);
    setAxis(UILayoutConstraintAxis::Vertical);
    // The order of these three calls is the order on screen, from top to bottom.
    addArrangedSubview(titleBar_);
    addArrangedSubview(contentView);
    addArrangedSubview(buttonsStackView_);
}

bool RZPopupView::isCloseButtonHidden() const
{
    return titleBar_->isCloseButtonHidden();
}

void RZPopupView::setCloseButtonHidden(bool hidden)
{
    titleBar_->setCloseButtonHidden(hidden);
}

void RZPopupView::addActionButton(const std::shared_ptr<UIButton> &button, bool appearsAsPreferred)
{
    // The preferred look is only a different font; the button's place isn't affected.
    button->titleLabel()->setFont(appearsAsPreferred ? RZPopupConstants::preferredActionButtonFont()
                                                     : RZPopupConstants::actionButtonFont());
    // When space is short, the content is compressed first.
    button->setContentCompressionResistancePriority(UILayoutPriorityRequired - 1, UILayoutConstraintAxis::Vertical);
    buttonsStackView_->addArrangedSubview(button);
}
