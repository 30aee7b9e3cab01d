/*
 * Makes a heading label that wraps over as many lines as it needs.
 */
#include "iPhoneUI/ViewControllers/Discovery/Views/SectionTitle.h"

#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UILabel> sectionTitle(const QString &text)
{
    auto title = styledLabel(text, resvanaTitleSemibold(), resvanaGrayColor01(), 0);
    // Lets screen reader users jump from heading to heading.
    title->setAccessibilityTraits(TraitHeader);
    return title;
}
