#pragma once

#include "Platform/Views/UIView.h"

// An overlay that passes on all touches except those on its subviews.
class RZGAuxiliaryView : public UIView
{
public:
    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;
};
