#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVFloatingLayoutContainerView.h"

// The texts and the price of a recently viewed property.
class RZRecentlyViewCardContentView : public SSVFloatingLayoutContainerView
{
public:
    RZRecentlyViewCardContentView();

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
    // `visibleKeyPath` names a flag; without one, the line always shows.
    void addLine(const std::shared_ptr<UIView> &content, const QString &visibleKeyPath = {});
};
