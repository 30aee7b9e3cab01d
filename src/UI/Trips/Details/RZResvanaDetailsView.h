#pragma once

#include "Core/Trips/PriceOrStatus.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class UIImageView;
class UILabel;
class URLImageView;

// The top of a reservation's page: the property's photo and name, the nights, and the price or status.
class RZResvanaDetailsView : public FrameLayoutView
{
public:
    RZResvanaDetailsView();

    void setPropertyImage(const QUrl &url);
    void setPropertyName(const QString &name);
    void setCountOfNights(int nights, const QString &locationName);
    void setPriceOrStatus(const PriceOrStatus &priceOrStatus);
    void setHasLumaroDiscount(bool hasDiscount);

protected:
    QSizeF arrange(const FrameLayout &layout) const override;
    QString defaultAccessibilityLabel() const override;

private:
    const std::shared_ptr<URLImageView> propertyImageView_;
    const std::shared_ptr<UILabel> propertyTitleLabel_, countOfNightsLabel_, priceOrStatusLabel_, convertedPriceLabel_;
    const std::shared_ptr<UIImageView> lumaroIconView_;
};
