#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

// A recently viewed property's photo beside its texts.
class RZRecentlyViewCardView : public SSVContainerView
{
public:
    RZRecentlyViewCardView();

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
};
