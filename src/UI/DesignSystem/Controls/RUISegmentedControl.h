/*
 * Adds a fixed colour style and an optional full width to the platform control.
 */
#pragma once

#include "Platform/Controls/UISegmentedControl.h"

// Chooses the tint; the font is the same for all three.
enum RUISegmentedControlStyle {
    RUISegmentedControlStyleGray,
    RUISegmentedControlStyleLightBlue,
    RUISegmentedControlStyleWhite,
};

class RUISegmentedControl : public UISegmentedControl
{
public:
    RUISegmentedControl(const QStringList &items, RUISegmentedControlStyle style);

    RUISegmentedControlStyle segmentedStyle() const { return style_; }
    // Fills the superview's width. Set this before adding the control.
    void setFullWidth(bool fullWidth) { fullWidth_ = fullWidth; }

protected:
    void didMoveToSuperview() override;

private:
    // Constant because the tint is derived from it only in the constructor.
    const RUISegmentedControlStyle style_;
    bool fullWidth_ = false;
};
