#pragma once

#include "Platform/Views/Arrangement.h"
#include "ServerDrivenViews/Bindings/SSVBindings.h"

// What the shipped layouts of the preference views have in common: a title and an explanation above the controls.

// Bound to "title" and "detail", with their fonts and colours.
std::shared_ptr<UIView> makePreferenceLayout(std::vector<std::shared_ptr<UIView>> controls);
void bindPreferenceStyles(SSVBindingsDictionary &objects);
