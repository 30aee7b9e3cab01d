#pragma once

#include <QString>

// How large the traveller likes to read. Changes are posted as "UIContentSizeCategoryDidChangeNotification".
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
