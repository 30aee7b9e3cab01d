/*
 * Fills a table cell with two centered texts, a thank-you and a note below it, both fixed at
 * construction.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/RZGuideLocationAlreadyRatedTableViewCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZGuideLocationAlreadyRatedTableViewCell::RZGuideLocationAlreadyRatedTableViewCell()
{
    constexpr double cellOffset = 73, margin = 16;
    const auto title = styledLabel("ios_ugc_poi_thanks"_tag, resvanaTitle(), resvanaGrayColor01(), 0);
    title->setTextAlignment(TextAlignment::Center);
    const auto subtitle = styledLabel("ios_ugc_poi_submitted"_tag, resvanaSubtitle(), resvanaGrayColor(), 0);
    subtitle->setTextAlignment(TextAlignment::Center);
    // The cell only informs, so a tap shouldn't highlight it.
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // Insets run top, left, bottom, right: 73 above and below, 16 at the sides.
    addFillingSubview(*contentView(), columnOf({title, subtitle}, 8), {cellOffset, margin, cellOffset, margin});
}
