/*
 * Builds the header's whole content in its constructor: a translated title in upper case above a
 * gray explanation, stacked with a gap of 4 inside fixed margins.
 */
#include "UI/StaySummary/Arrival/RKCheckinSectionHeaderView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/StaySummary/SummaryLabel.h"

RKCheckinSectionHeaderView::RKCheckinSectionHeaderView()
{
    const auto title = summaryLabel(translatedStringForTag("ios_rhpb_bp_arrival_time").toUpper(),
                                    Device::isTablet() ? resvanaSystemThirteen() : resvanaSystemFourteen(),
                                    QColor::fromRgbF(0.43f, 0.43f, 0.45f));
    // The header trait lets VoiceOver users move from heading to heading.
    title->setAccessibilityTraits(TraitHeader);
    const auto text = summaryLabel(translatedStringForTag("ios_rhpb_bp2_toa_description"), resvanaSystemThirteen(),
                                   resvanaGrayColor());
    addFillingSubview(*this, columnOf({title, text}, 4), {14, 15, 8, 20});
}
