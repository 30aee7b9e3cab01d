#pragma once

#include "Core/Localization/TranslationTag.h"

class UIBarButtonItem;
class UIButton;
class UILabel;
class UITabBarItem;
class UITextField;
class UIView;
class UIViewController;

// Shows the text of a tag: as a label's text, a title or a placeholder. When the language changes, the text follows,
// unless something else is shown by then.
void showTranslation(UIBarButtonItem &item, TranslationTagArgument title);
void showTranslation(UIButton &button, TranslationTagArgument title);
void showTranslation(UILabel &label, TranslationTagArgument text);
void showTranslation(UITabBarItem &item, TranslationTagArgument title);
void showTranslation(UITextField &field, TranslationTagArgument placeholder);
void showTranslation(UIViewController &screen, TranslationTagArgument title);

// Names a view that shows no text, such as an icon. The name follows the language.
void setAccessibilityText(UIView &view, TranslationTagArgument text);
