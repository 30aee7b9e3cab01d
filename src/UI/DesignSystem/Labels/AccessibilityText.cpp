/*
 * Sets a view's accessibility label from a translation tag, and sets it again after each language
 * change.
 */
#include "UI/DesignSystem/Labels/AccessibilityText.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/CoreNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIView.h"

struct AccessibilityTextChanges
{
    Subscription language;
};

void setAccessibilityText(UIView &view, TranslationTagArgument text)
{
    const auto translate = [&view, text] { view.setAccessibilityLabel(translatedStringForTag(text)); };
    translate();
    // The callback refers to the view, so the subscription is kept with it. A second call for the
    // same view replaces the first subscription.
    view.attached<AccessibilityTextChanges>().language =
        NotificationCenter::observe(RZLanguageChange, [translate](const auto &) { translate(); });
}
