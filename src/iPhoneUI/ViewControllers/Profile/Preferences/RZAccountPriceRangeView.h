#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/PriceBuckets.h"
#include "iPhoneUI/ViewControllers/Profile/RZUserUpdater.h"

class CAShapeLayer;
class UIImageView;
class UILabel;

// Five price ranges, of which the one that goes with the user's stars is marked. Shown only in the catalogue.
class RZAccountPriceRangeView : public SSVContainerView, public RZUserUpdater
{
public:
    RZAccountPriceRangeView();
    const Fields &fields() const override;

    // The range tapped last, from 1; 0 if none was. It isn't stored.
    int priceRange() const { return priceRange_; }

    void layoutSubviews() override;

private:
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
    std::shared_ptr<UIView> makeBucket(int bucket);
    void userChanged() override;

    // By range. A downloaded layout may have fewer.
    std::vector<std::shared_ptr<UIImageView>> tagViews_;
    std::vector<std::shared_ptr<UILabel>> textLabels_;
    const std::shared_ptr<CAShapeLayer> borderLayer_;
    int priceRange_ = 0;
};
