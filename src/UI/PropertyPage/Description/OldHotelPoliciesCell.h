#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/Web/UIWebViewDelegate.h"

class Hotel;
class RZLumaroBenefitsView;

// The tablet's row with a property's policies beside its facilities, check-in times and accepted cards. There is no
// newer one.
class OldHotelPoliciesCell : public UITableViewCell, public UIWebViewDelegate
{
public:
    OldHotelPoliciesCell();

    void setupWithHotel(const Hotel &hotel);
    // Called whenever the height changes, because the texts load asynchronously.
    void onRequiredHeight(std::function<void(double height)> callback) { requiresHeight_ = std::move(callback); }

    void layoutSubviews() override;
    void webViewDidFinishLoad(UIWebView &) override { updateHeight(); }

protected:
    bool isElementByDefault() const override { return false; }

private:
    void arrange();
    void setupCreditCardPolicy(const Hotel &hotel);
    void setupLumaroTeaser(const Hotel &hotel);
    void updateHeight();

    const std::shared_ptr<UIWebView> policiesWebView_, facilitiesWebView_;
    const std::shared_ptr<UILabel> checkinContentLabel_, checkoutContentLabel_, creditCardContentLabel_;
    const std::shared_ptr<UIImageView> lumaroImageView_;
    const std::shared_ptr<RZLumaroBenefitsView> lumaroBenefitsLegendView_;
    std::shared_ptr<UIView> lumaroTeaser_, creditCardContainerView_, columns_;
    std::shared_ptr<NSLayoutConstraint> policiesHeight_, facilitiesHeight_;
    std::function<void(double)> requiresHeight_;
    double measuredWidth_ = 0;
};
