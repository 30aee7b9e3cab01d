/*
 * Fills a table row with one title that may wrap over as many lines as it needs, 16 points in from
 * the edges, beside the arrow that promises another screen.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Tips/RZGuideLocationMoreTipsTableViewCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZGuideLocationMoreTipsTableViewCell::RZGuideLocationMoreTipsTableViewCell()
{
    const auto title =
        styledLabel("ios_attractions_tips_other_travellers_see_all_gen"_tag, resvanaTitle(), resvanaGrayColor01(), 0);
    setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    addFillingSubview(*contentView(), title, {16, 16, 16, 16});
}
