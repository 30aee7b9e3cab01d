#pragma once

#include "Platform/Controls/UILabel.h"

// A green notice above the card fields that says how the card is used. It sizes itself, by constraints or with
// sizeThatFits().
class ResvanaProcessCreditCardChargeInfoView : public UIView
{
public:
    static std::shared_ptr<ResvanaProcessCreditCardChargeInfoView> guaranteeResvanaView();
    static std::shared_ptr<ResvanaProcessCreditCardChargeInfoView> noDepositRequiredView();
    static std::shared_ptr<ResvanaProcessCreditCardChargeInfoView> guaranteeResvanaViewAndNoDepositRequiredView();

    explicit ResvanaProcessCreditCardChargeInfoView(const QString &text);

    QSizeF sizeThatFits(const QSizeF &size) const override;

private:
    const std::shared_ptr<UILabel> label_;
};
