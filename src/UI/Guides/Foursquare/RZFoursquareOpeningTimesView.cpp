/*
 * Sets a clock beside the opening times, which form one label with a line break between entries,
 * and has fillFoursquareView frame the row.
 */
#include "UI/Guides/Foursquare/RZFoursquareOpeningTimesView.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/Foursquare/FoursquareParts.h"

RZFoursquareOpeningTimesView::RZFoursquareOpeningTimesView(const QStringList &openingTimes)
{
    constexpr double fontSize = 14;
    const auto icon = labelWithCustomFont(resvanaFontWithSize(fontSize), IconGlyph::clock, resvanaGrayColor01());
    // Holds the icon to its glyph's width, so that the hours get the rest of the row.
    icon->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    const auto hours = styledLabel(openingTimes.join('\n'), fontOfScaledSize(resvanaSans().fontDescriptor(), fontSize),
                                   resvanaGrayColor01(), 0);
    // Top alignment keeps the clock level with the first entry.
    fillFoursquareView(*this, rowOf({icon, hours}, 16, UIStackViewAlignment::Top), "foursquare_opening_times_tapped");
}
