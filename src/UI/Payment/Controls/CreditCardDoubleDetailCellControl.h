#pragma once

#include "UI/Payment/Controls/CreditCardCVCCodeCellControl.h"
#include "UI/Payment/Controls/CreditCardLogoAndNumberCellControl.h"

// A stored card and the entry of its security code, side by side.
class CreditCardDoubleDetailCellControl : public CardRowControl
{
public:
    CreditCardDoubleDetailCellControl();

    const std::shared_ptr<const CreditCard> &creditCard() const { return logoAndNumberControl_->creditCard(); }
    // Also shows the card's code and limits its length.
    void setCreditCard(const std::shared_ptr<const CreditCard> &card);
    void setShowsCheckmarkWhenSelected(bool shows) { logoAndNumberControl_->setShowsCheckmarkWhenSelected(shows); }
    // Hiding the entry ends its editing.
    void setShowsCVCCodeEntryControl(bool shows);
    // For the code, its callbacks and the focus.
    CreditCardCVCCodeCellControl &CVCCodeControl() const { return *CVCCodeControl_; }

    // Receives an anchor for a popover, in this control's coordinates.
    std::function<void(const QRectF &)> creditCardNumberAndLogoTappedBlock;

    void setSelectedBackgroundColor(const QColor &color) override;
    void setAcceptsTouches(bool accepts) override;

protected:
    void stateChanged() override;
    bool isElementByDefault() const override { return false; }

private:
    std::array<CardRowControl *, 2> halves() const { return {logoAndNumberControl_.get(), CVCCodeControl_.get()}; }
    void logoAndNumberTapped() const;

    const std::shared_ptr<CreditCardLogoAndNumberCellControl> logoAndNumberControl_;
    const std::shared_ptr<CreditCardCVCCodeCellControl> CVCCodeControl_;
    const std::shared_ptr<UIView> separator_;
};
