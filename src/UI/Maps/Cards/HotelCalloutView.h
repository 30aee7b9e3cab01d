#pragma once

#include "Platform/Controls/UIButton.h"
#include "UI/DesignSystem/Icons/RZRatingIconView.h"

// A compact property callout: title and subtitle, then the rating beside the price. The owner sets the texts.
// Shown only in the catalogue.
class HotelCalloutView : public UIView
{
public:
    HotelCalloutView();

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

    const std::shared_ptr<UILabel> titleLabel, subtitleLabel, priceLabel, nightCountLabel, ratingLabel;
    const std::shared_ptr<RZRatingIconView> ratingView;
    const std::shared_ptr<UIButton> infoButton;

private:
    struct Sizes;
    Sizes sizesForWidth(double width) const;
};
