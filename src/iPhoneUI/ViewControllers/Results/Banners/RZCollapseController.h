#pragma once

#include "iPhoneUI/ViewControllers/Results/Banners/RZCollapseView.h"

// Switches a view between its expanded and collapsed heights. It starts expanded.
class RZCollapseController : public Object
{
public:
    explicit RZCollapseController(const std::shared_ptr<RZCollapseView> &view);

    bool isCollapsed() const { return collapsed_; }
    void setCollapsed(bool collapsed, bool animated = false);

private:
    void adaptHeight();

    const Weak<RZCollapseView> view_;
    const std::shared_ptr<NSLayoutConstraint> height_;
    bool collapsed_ = false;
    Subscription expandHeightChanges_;
};
