#include "UI/Presentation/Popups/RZPopupView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Presentation/Popups/RZPopupConstants.h"
#include "UI/Presentation/Popups/RZPopupTitleBar.h"

RZPopupView::RZPopupView(const std::shared_ptr<UIView> &contentView)
    : contentView_(contentView), titleBar_(std::make_shared<RZPopupTitleBar>()),
      buttonsStackView_(std::make_shared<UIStackView>())
{
    layer()->setCornerRadius(RZPopupConstants::cornerRadius);
    setClipsToBounds(true);
    setTintColor(RZPopupConstants::viewTint());
    buttonsStackView_->setAxis(UILayoutConstraintAxis::Vertical);
    buttonsStackView_->setSpacing(RZPopupConstants::spacingBetweenButtons);
    buttonsStackView_->setLayoutMargins(RZPopupConstants::marginsAroundButtons);
    buttonsStackView_->setLayoutMarginsRelativeArrangement(true);
    setAxis(UILayoutConstraintAxis::Vertical);
    for (const std::shared_ptr<UIView> &part : {std::shared_ptr<UIView>(titleBar_), contentView_, std::shared_ptr<UIView>(buttonsStackView_)})
        addArrangedSubview(part);
}

bool RZPopupView::isCloseButtonHidden() const
{
    return titleBar_->isCloseButtonHidden();
}

void RZPopupView::setCloseButtonHidden(bool hidden)
{
    titleBar_->setCloseButtonHidden(hidden);
}

std::vector<std::shared_ptr<UIButton>> RZPopupView::actionButtons() const
{
    std::vector<std::shared_ptr<UIButton>> buttons;
    for (const auto &view : buttonsStackView_->arrangedSubviews())
        buttons.push_back(std::static_pointer_cast<UIButton>(view));
    return buttons;
}

void RZPopupView::addActionButton(const std::shared_ptr<UIButton> &button, bool appearsAsPreferred)
{
    button->titleLabel()->setFont(appearsAsPreferred ? RZPopupConstants::preferredActionButtonFont()
                                                     : RZPopupConstants::actionButtonFont());
    buttonsStackView_->addArrangedSubview(button);
}

void RZPopupView::removeActionButtons()
{
    for (const auto &button : actionButtons())
        button->removeFromSuperview();
}
