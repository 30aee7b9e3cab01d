/*
 * A count badge made of an image and a label that both fill it, with its width taken from the
 * label's text.
 */
#pragma once

#include "UI/DesignSystem/Badges/NumericBadgeIndicator.h"

class UIImageView;
class UILabel;

class RedShiningBadgeIndicator : public NumericBadgeIndicator
{
public:
    RedShiningBadgeIndicator();

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

protected:
    void showValue() override;

private:
    std::shared_ptr<UIImageView> background_;
    std::shared_ptr<UILabel> valueLabel_;
};
