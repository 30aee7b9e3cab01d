/*
 * Lays out a title and, below it, an information banner about translation on a gray background.
 * The constructor does all the work, and the view keeps no state of its own.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/Headers/P2GSpecialRequestHeaderView.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GMessageInputBannerView.h"

P2GSpecialRequestHeaderView::P2GSpecialRequestHeaderView()
{
    setBackgroundColor(resvanaGrayColor04());
    const auto title = styledLabel("p2g_ios_ui_requests_header"_tag, resvanaSubtitle(), resvanaGrayColor01(), 0);

    const auto banner = std::make_shared<P2GMessageInputBannerView>(
        AttributedString(IconGlyph::filledInfo, {.font = resvanaFontWithSize(11), .color = resvanaGreenColor()}),
        "p2g_ios_ui_requests_header_translation_msg"_tag);

    addConstrainedSubviews(*this, {title, banner});
    // The chain from top to bottom sets the height: 6 + title + 4 + banner + 1, so a title of 20
    // and a banner of 30 give 61. A smaller sum is stretched to the minimum of 44.
    activate({
        height() >= 44,
        title->top() == top() + 6,
        title->leading() == leading() + 8,
        title->trailing() <= trailing() - 8,
        banner->top() == title->bottom() + 4,
        banner->leading() == leading(),
        banner->trailing() == trailing(),
        banner->bottom() == bottom() - 1,
    });
}
