#pragma once

#include "UI/Navigation/Router.h"

// The kinds of notifications that the signed-in user receives. Pushed from the settings.
struct NotificationSettingsRoute
{
};
