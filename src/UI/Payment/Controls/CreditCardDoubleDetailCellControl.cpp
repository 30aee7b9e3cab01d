#include "UI/Payment/Controls/CreditCardDoubleDetailCellControl.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"

CreditCardDoubleDetailCellControl::CreditCardDoubleDetailCellControl()
    : logoAndNumberControl_(std::make_shared<CreditCardLogoAndNumberCellControl>()),
      CVCCodeControl_(std::make_shared<CreditCardCVCCodeCellControl>()),
      separator_(std::make_shared<RZSeparatorView>(RZSeparatorOrientation::Vertical))
{
    logoAndNumberControl_->setCardNumberLabelTextAttributes({.font = resvanaHeader2(), .color = resvanaGrayColor01()});
    logoAndNumberControl_->onTap([this] { logoAndNumberTapped(); });
    CVCCodeControl_->setCVCCodeLabelTextAttributes({.font = resvanaHeader2(), .color = resvanaBrightBlueColor()});

    addConstrainedSubviews(*this, {logoAndNumberControl_, CVCCodeControl_, separator_});
    activate({logoAndNumberControl_->leading() == leading(), logoAndNumberControl_->trailing() == centerX(),
              separator_->leading() == centerX(), CVCCodeControl_->leading() == centerX(),
              CVCCodeControl_->trailing() == trailing()});
    for (const auto &part : subviews())
        activate({part->top() == top(), part->bottom() == bottom()});
}

void CreditCardDoubleDetailCellControl::setCreditCard(const std::shared_ptr<const CreditCard> &card)
{
    logoAndNumberControl_->setCreditCard(card);
    CVCCodeControl_->setCVCCode(card ? card->cvc : QString());
    if (card && card->type)
        CVCCodeControl_->setNumberOfCVCDigits(card->type->numberOfCVCDigits());
}

void CreditCardDoubleDetailCellControl::setShowsCVCCodeEntryControl(bool shows)
{
    if (!shows)
        CVCCodeControl_->endEditing(true);
    CVCCodeControl_->setHidden(!shows);
    separator_->setHidden(!shows);
}

void CreditCardDoubleDetailCellControl::setSelectedBackgroundColor(const QColor &color)
{
    CardRowControl::setSelectedBackgroundColor(color);
    for (CardRowControl *half : halves())
        half->setSelectedBackgroundColor(color);
}

void CreditCardDoubleDetailCellControl::setAcceptsTouches(bool accepts)
{
    CardRowControl::setAcceptsTouches(accepts);
    for (CardRowControl *half : halves())
        half->setAcceptsTouches(accepts);
}

void CreditCardDoubleDetailCellControl::stateChanged()
{
    CardRowControl::stateChanged();
    for (CardRowControl *half : halves()) {
        half->setHighlighted(isHighlighted());
        half->setSelected(isSelected());
    }
}

void CreditCardDoubleDetailCellControl::logoAndNumberTapped() const
{
    if (creditCardNumberAndLogoTappedBlock)
        creditCardNumberAndLogoTappedBlock({logoAndNumberControl_->center() - QPointF(1, 1), QSizeF(2, 2)});
}
