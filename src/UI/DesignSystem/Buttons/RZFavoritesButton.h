#pragma once

#include "Platform/Controls/UIButton.h"

// A white heart that is filled while the button is selected.
class RZFavoritesButton : public UIButton
{
public:
    RZFavoritesButton();

    bool pointInside(const QPointF &point, const UIEvent *event) const override;
};
