/*
 * Draws only a border, blue and 2 points wide unless changed.
 */
#pragma once

#include "Platform/Views/UIView.h"
#include "UI/DesignSystem/ResvanaColors.h"

// A frame around the selected photo.
class RZRSelectionIndicatorView : public UIView
{
public:
    RZRSelectionIndicatorView()
    {
        layer()->setBorderColor(resvanaBrightBlueColor());
        setBorderWidth(2);
        // The frame lies over the photo, so touches must pass through to it.
        setUserInteractionEnabled(false);
    }

    void setBorderWidth(double width) { layer()->setBorderWidth(width); }
};
