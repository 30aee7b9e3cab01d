#pragma once

#include "Core/Localization/TranslatedStrings.h"

#include <functional>
#include <memory>

class UIView;

// What the lists of the help centre consist of.

std::shared_ptr<UIView> helpHeader(TranslationTag text);
// An action, with an icon and an arrow.
std::shared_ptr<UIView> helpOption(TranslationTag title, const QString &glyph, std::function<void()> action);
std::shared_ptr<UIView> helpButton(TranslationTag title, std::function<void()> action);
std::shared_ptr<UIView> helpOutlineButton(TranslationTag title, std::function<void()> action);
std::shared_ptr<UIView> helpLoadingItem();
