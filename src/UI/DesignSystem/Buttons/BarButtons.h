#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Controls/UIBarButtonItem.h"

// Buttons of a navigation bar or toolbar. Their titles follow the language.
std::shared_ptr<UIBarButtonItem> barButton(TranslationTagArgument title, std::function<void()> action = {},
                                           UIBarButtonItemStyle style = UIBarButtonItemStyle::Plain);
std::shared_ptr<UIBarButtonItem> cancelBarButton(std::function<void()> action);
std::shared_ptr<UIBarButtonItem> doneBarButton(std::function<void()> action);
