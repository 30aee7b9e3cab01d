#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

class UILabel;

// Leads from a member's profile to the introduction of the loyalty programme. Shown only in the catalogue.
class RZLumaroBannerView : public SSVContainerView
{
public:
    RZLumaroBannerView();
    const Fields &fields() const override;

    void setLumaroBannerTappedBlock(std::function<void()> block) { lumaroBannerTappedBlock_ = std::move(block); }

private:
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
    void languageDidChange() override;
    void updateDirection();
    void handleLumaroBannerTap();

    std::shared_ptr<UILabel> titleLabel_, subtitleLabel_, shevronLabel_;
    std::function<void()> lumaroBannerTappedBlock_;
};
