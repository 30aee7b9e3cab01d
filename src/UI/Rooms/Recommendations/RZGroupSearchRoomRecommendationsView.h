#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVFloatingLayoutContainerView.h"

// A container that downloaded layouts can put around recommended offers. The shipped one is empty.
class RZGroupSearchRoomRecommendationsView : public SSVFloatingLayoutContainerView
{
public:
    RZGroupSearchRoomRecommendationsView();

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout() { return std::make_shared<UIView>(); }
};
