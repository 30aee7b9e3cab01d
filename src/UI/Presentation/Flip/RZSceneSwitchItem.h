#pragma once

#include <QString>

// A screen that is one side of an RZFlipController.
class RZSceneSwitchItem
{
public:
    virtual ~RZSceneSwitchItem() = default;
    // The title of the button that switches to this screen.
    virtual QString switchActionTitle() const = 0;
};
