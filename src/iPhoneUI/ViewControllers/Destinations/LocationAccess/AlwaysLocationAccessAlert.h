#pragma once

#include "Core/Locating/LocationAccessPrompt.h"

// Offers location access in the background. The callback doesn't run when the alert is closed without a choice.
class AlwaysLocationAccessAlert : public LocationAccessPrompt
{
public:
    void show(std::function<void(bool isAccepted)> chosen) override;
};
