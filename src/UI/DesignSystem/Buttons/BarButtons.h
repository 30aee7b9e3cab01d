#pragma once

#include "Platform/Controls/UIBarButtonItem.h"

// Buttons of a navigation bar or toolbar, in the user's language.
std::shared_ptr<UIBarButtonItem> cancelBarButton(std::function<void()> action);
std::shared_ptr<UIBarButtonItem> doneBarButton(std::function<void()> action);
