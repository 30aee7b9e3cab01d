#pragma once

#include "Platform/Layout/LayoutContainer.h"

// An invisible rectangle in a view that constraints can refer to.
class UILayoutGuide : public Object, public LayoutItem
{
public:
    ~UILayoutGuide() override { deactivateConstraints(); }

    LayoutContainer *layoutParent() const override { return owner_; }
    // As of the last layout, in the coordinates of the owning view.
    QRectF layoutFrame() const;

private:
    friend class LayoutContainer;

    LayoutContainer *owner_ = nullptr;
};
