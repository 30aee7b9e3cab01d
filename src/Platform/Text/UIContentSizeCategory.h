#pragma once

#include <QString>

// The user's preferred text size. Changes post "UIContentSizeCategoryDidChangeNotification".
enum class UIContentSizeCategory {
    ExtraSmall,
    Small,
    Medium,
    Large,
    ExtraLarge,
    ExtraExtraLarge,
    ExtraExtraExtraLarge,
    AccessibilityMedium,
    AccessibilityLarge,
    AccessibilityExtraLarge,
    AccessibilityExtraExtraLarge,
    AccessibilityExtraExtraExtraLarge,
};

extern const QString UIContentSizeCategoryDidChangeNotification;

UIContentSizeCategory preferredContentSizeCategory();
void setPreferredContentSizeCategory(UIContentSizeCategory category);
