/*
 * Puts a translated text on a control and keeps it up to date. Each public function gives
 * followLanguage a way to read and to write one property of its target. followLanguage shows the
 * text at once and attaches a language subscription to the target, whose callback does the later
 * updates.
 */
#include "UI/DesignSystem/Labels/TranslatedText.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/CoreNotifications.h"
#include "Platform/Containers/Tabs/UITabBarItem.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/UIViewController.h"

namespace {

// The type serves as the key of the attached subscription, so a view can follow the language with
// its shown text and its accessibility label independently.
struct ShownTranslation
{
    Subscription languageChanges;
};

struct AccessibilityTranslation
{
    Subscription languageChanges;
};

// `shown` returns what the target shows, and `show` replaces it.
template <class Kind, class Target, class Shown, class Show>
void followLanguage(Target &target, TranslationTagArgument tag, Shown shown, Show show)
{
    QString text = translatedStringForTag(tag);
    show(target, text);
    // The callback refers to the target without owning it, so the subscription must not outlive
    // it. Keeping it attached to the target ties the two together.
    target.template attached<Kind>().languageChanges =
        NotificationCenter::observe(RZLanguageChange, [=, &target](const Notification &) mutable {
            // Other code has replaced the text, so it stays. The subscription remains, and updates
            // resume if the remembered text is shown again.
            if (shown(target) != text)
                return;
            // Changes the callback's own copy, so that the next language change compares with this
            // translation and not with the first one.
            text = translatedStringForTag(tag);
            show(target, text);
        });
}

template <class Target>
void followLanguageWithTitle(Target &target, TranslationTagArgument tag)
{
    followLanguage<ShownTranslation>(
        target, tag, [](const Target &each) { return each.title(); },
        [](Target &each, const QString &title) { each.setTitle(title); });
}

} // namespace

void showTranslation(UIBarButtonItem &item, TranslationTagArgument title)
{
    followLanguageWithTitle(item, title);
}

void showTranslation(UIButton &button, TranslationTagArgument title)
{
    followLanguageWithTitle(button, title);
}

void showTranslation(UILabel &label, TranslationTagArgument text)
{
    followLanguage<ShownTranslation>(label, text, std::mem_fn(&UILabel::text), std::mem_fn(&UILabel::setText));
}

void showTranslation(UITabBarItem &item, TranslationTagArgument title)
{
    followLanguageWithTitle(item, title);
}

void showTranslation(UITextField &field, TranslationTagArgument placeholder)
{
    followLanguage<ShownTranslation>(field, placeholder, std::mem_fn(&UITextField::placeholder),
                                     std::mem_fn(&UITextField::setPlaceholder));
}

void showTranslation(UIViewController &screen, TranslationTagArgument title)
{
    followLanguageWithTitle(screen, title);
}

void setAccessibilityText(UIView &view, TranslationTagArgument text)
{
    followLanguage<AccessibilityTranslation>(view, text, std::mem_fn(&UIView::accessibilityLabel),
                                             std::mem_fn(&UIView::setAccessibilityLabel));
}
