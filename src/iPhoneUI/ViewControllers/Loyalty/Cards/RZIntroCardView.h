#pragma once

#include "Platform/Views/UIView.h"

// One page of an introduction.
class RZIntroCardView : public UIView
{
public:
    // Called while the card moves, with its distance in card widths: positive once it leaves, negative before it
    // arrives.
    std::function<void(double position)> cardDidMoveBlock;
};
