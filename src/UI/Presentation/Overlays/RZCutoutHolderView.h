#pragma once

#include "Platform/Views/UIView.h"

// Marks a hole in the view that it stands in.
class RZCutoutView : public UIView
{
public:
    using UIView::UIView;
};

// Shows what lies behind it wherever there is an RZCutoutView in it.
class RZCutoutHolderView : public UIView
{
public:
    using UIView::UIView;

    void layoutSubviews() override;
};
