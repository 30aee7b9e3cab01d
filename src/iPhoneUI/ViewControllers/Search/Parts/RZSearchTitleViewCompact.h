#pragma once

#include "iPhoneUI/ViewControllers/Search/Parts/RZSearchTitleView.h"

// A smaller variant for compact forms.
class RZSearchTitleViewCompact : public RZSearchTitleView
{
public:
    RZSearchTitleViewCompact();

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
};
