/*
 * Builds the heading's text once, in the constructor, so another count or name takes a new view.
 */
#include "iPhoneUI/ViewControllers/Trips/Strip/UpcomingResvanasTitleView.h"

#include "Core/Localization/Strings/ReservationStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

UpcomingResvanasTitleView::UpcomingResvanasTitleView(int numberOfStays, bool isCurrent, const QString &userName)
{
    AttributedString text;
    // With a name the greeting has a line of its own above the count. Without one the count stands
    // alone.
    if (!userName.isEmpty())
        text.append({localizedIosResvanasHelloName(userName) + '\n', {.font = resvanaBodyMedium()}});
    const TranslationTag count = isCurrent ? "ios_resvanas_current"_tag : "ios_resvanas_upcoming"_tag;
    text.append({pluralizedStringForTag(count, numberOfStays), {.font = resvanaBodyLight()}});

    // Zero lifts the limit on lines, which the greeting and the count need.
    setNumberOfLines(0);
    setTextColor(resvanaGrayColor());
    setTextAlignment(TextAlignment::Center);
    setAttributedText(text);
    setAccessibilityTraits(TraitHeader);
}
