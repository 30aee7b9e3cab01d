#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"
#include "iPhoneUI/ViewControllers/Profile/RZUserUpdater.h"

// The fewest stars that the user wants, with a description.
class RZAccountStarRatingView : public SSVContainerView, public RZUserUpdater
{
public:
    RZAccountStarRatingView();

    // 1 means no preference.
    int minimumStarRating() const { return std::max(1, profile().minimumStarRating); }
    void setMinimumStarRating(int stars);

private:
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
    void userChanged() override;
};
