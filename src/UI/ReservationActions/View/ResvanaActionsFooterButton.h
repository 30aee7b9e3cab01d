#pragma once

#include "Platform/Controls/UIButton.h"

// The button for more or fewer actions, outlined in the colour of its title.
class ResvanaActionsFooterButton : public UIButton
{
public:
    ResvanaActionsFooterButton();

    void setHighlighted(bool highlighted) override;
};
