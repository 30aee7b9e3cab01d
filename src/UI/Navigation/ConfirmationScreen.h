#pragma once

#include "UI/Navigation/StayScreen.h"

// Marks a screen that shows a reservation's confirmation. A new session leaves it open.
class ConfirmationScreen : public StayScreen
{
protected:
    using StayScreen::StayScreen;
};
