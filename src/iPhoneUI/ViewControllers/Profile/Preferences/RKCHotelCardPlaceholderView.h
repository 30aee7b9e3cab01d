#pragma once

#include "Platform/Text/AttributedString.h"
#include "Platform/Views/UIView.h"

class UIImageView;
class UILabel;

// A property card without a property, as an example of a perfect match.
class RKCHotelCardPlaceholderView : public UIView
{
public:
    RKCHotelCardPlaceholderView();

    bool showPlaceholderImage() const { return showPlaceholderImage_; }
    // Otherwise the picture is a grey block.
    void setShowPlaceholderImage(bool shows);
    bool shimmeringEffect() const { return shimmeringEffect_; }
    // A highlight that sweeps across the card.
    void setShimmeringEffect(bool shimmers);
    void setText(const AttributedString &text);

    QSizeF intrinsicContentSize() const override { return {noIntrinsicMetric, 96}; }
    void layoutSubviews() override;

private:
    void updateShimmer();

    const std::shared_ptr<UIView> shapes_;
    const std::shared_ptr<UIImageView> picture_;
    std::vector<std::shared_ptr<UIView>> dots_;
    const std::shared_ptr<UIView> priceBar_, firstBar_, secondBar_;
    const std::shared_ptr<UILabel> labelRealText_;
    bool showPlaceholderImage_ = true;
    bool shimmeringEffect_ = false;
};
