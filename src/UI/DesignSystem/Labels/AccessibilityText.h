#pragma once

#include "Core/Localization/TranslationTag.h"

class UIView;

// Names a view that shows no text, such as an icon. The name follows the language.
void setAccessibilityText(UIView &view, TranslationTagArgument text);
