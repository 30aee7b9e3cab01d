#pragma once

#include "Platform/Views/UIView.h"

// Marks a transparent area in its ancestor.
class RZCutoutView : public UIView
{
public:
    using UIView::UIView;
};

// Transparent wherever it contains an RZCutoutView. Shown only in the catalogue.
class RZCutoutHolderView : public UIView
{
public:
    using UIView::UIView;

    void layoutSubviews() override;
};
