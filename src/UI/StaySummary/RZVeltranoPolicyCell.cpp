#include "UI/StaySummary/RZVeltranoPolicyCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/PropertyPage/PageLayout.h"
#include "UI/StaySummary/SummaryLabel.h"

const SSVShippedLayout RZVeltranoPolicyCell::shippedLayout("RZVeltranoPolicyCell", &RZVeltranoPolicyCell::makeLayout);

RZVeltranoPolicyCell::RZVeltranoPolicyCell()
    : SSVTableViewCell("RZVeltranoPolicyCell", UITableViewCellStyle::Default, {})
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    rebindProperties();
}

std::shared_ptr<UIView> RZVeltranoPolicyCell::makeLayout()
{
    const auto title = summaryLabel(translatedStringForTag("ios_bp_veltrano_policy_title"), resvanaHeader2());
    const auto text = summaryLabel(translatedStringForTag("ios_bp_veltrano_policy_text"), resvanaBody());
    return withMargins(columnOf({title, text}, 4), pageRowInsets);
}
