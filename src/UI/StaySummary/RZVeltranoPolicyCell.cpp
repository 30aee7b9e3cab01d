/*
 * Shows a fixed, translated title and text in one column as a server-driven cell. The constructor
 * and shippedLayout pass the same layout name, and shippedLayout pairs that name with makeLayout,
 * so change both strings together.
 */
#include "UI/StaySummary/RZVeltranoPolicyCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/PageLayout.h"

const SSVShippedLayout RZVeltranoPolicyCell::shippedLayout("RZVeltranoPolicyCell", &RZVeltranoPolicyCell::makeLayout);

RZVeltranoPolicyCell::RZVeltranoPolicyCell()
    : SSVTableViewCell("RZVeltranoPolicyCell", UITableViewCellStyle::Default, {})
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    rebindProperties();
}

std::shared_ptr<UIView> RZVeltranoPolicyCell::makeLayout()
{
    // The final 0 lifts the line limit, so both labels wrap.
    const auto title = styledLabel("ios_bp_veltrano_policy_title"_tag, resvanaHeader2(), resvanaNavyBlueColor(), 0);
    const auto text = styledLabel("ios_bp_veltrano_policy_text"_tag, resvanaBody(), resvanaNavyBlueColor(), 0);
    return withMargins(columnOf({title, text}, 4), pageRowInsets);
}
