/*
 * Lays out the common frame of a filter section: a white box with the heading in header_ above
 * content_, which starts empty and is filled by the derived sections.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/FilterSection.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UILabel> sectionHeading(const QString &title)
{
    const auto label = styledLabel(title, resvanaBoldParagraph(), resvanaNavyBlueColor(), 0);
    // Lets screen reader users jump from section to section.
    label->setAccessibilityTraits(TraitHeader);
    return label;
}

FilterSection::FilterSection(HotelResults &results, const QString &title)
    : results_(results), header_(rowOf({sectionHeading(title)}, 8, UIStackViewAlignment::Center)),
      content_(columnOf({}))
{
    setBackgroundColor(Qt::white);
    addFillingSubview(*this, columnOf({header_, content_}, 4), {14, 16, 8, 16});
}
