#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

// Grey blocks in the shape of the property page, shown while it loads.
class RZHotelViewSkeletonView : public SSVContainerView
{
public:
    RZHotelViewSkeletonView();

private:
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
};
