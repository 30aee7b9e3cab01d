/*
 * Fills a coloured band with a single heading label, inset by 15 at the left and right. With an
 * empty title only the band shows.
 */
#include "iPadUI/Results/Table/RZIPadSRTableSectionHeaderFooterView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZIPadSRTableSectionHeaderFooterView::RZIPadSRTableSectionHeaderFooterView(const QString &title)
{
    setBackgroundColor(resvanaNavyBlueColor05());
    const auto label = styledLabel(title, resvanaHeader2(), resvanaNavyBlueColor());
    // Lets a screen reader announce the title as a heading.
    label->setAccessibilityTraits(TraitHeader);
    label->setHidden(title.isEmpty());
    addFillingSubview(*this, label, {0, 15, 0, 15});
}
