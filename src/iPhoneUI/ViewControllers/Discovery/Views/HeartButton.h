#pragma once

#include "Platform/Controls/UIButton.h"

// A heart on a photo: filled for a favourite.
class HeartButton : public UIButton
{
public:
    HeartButton();
    void setLoved(bool isLoved);
};
