/*
 * Defines the text size steps and access to the preferred one.
 */
#pragma once

#include <QString>

// The user's preferred text size.
enum class UIContentSizeCategory {
    ExtraSmall,
    Small,
    Medium,
    Large,
    ExtraLarge,
    ExtraExtraLarge,
    ExtraExtraExtraLarge,
    // Value 7, where UIFont.cpp switches from its table of seven steps to the accessibility sizes;
    // keep the order.
    AccessibilityMedium,
    AccessibilityLarge,
    AccessibilityExtraLarge,
    AccessibilityExtraExtraLarge,
    AccessibilityExtraExtraExtraLarge,
};
// Sizes the font cache that is indexed by category, so it must match the enumerators, 0 to 11.
inline constexpr int UIContentSizeCategoryCount = 12;

inline const QString UIContentSizeCategoryDidChangeNotification =
    QStringLiteral("UIContentSizeCategoryDidChangeNotification");

UIContentSizeCategory preferredContentSizeCategory();
void setPreferredContentSizeCategory(UIContentSizeCategory category);
