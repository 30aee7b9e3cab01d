#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Controls/UIButton.h"

// A square white button on a map. The name is for assistive technology.
std::shared_ptr<UIButton> makeMapButton(TranslationTagArgument name);
