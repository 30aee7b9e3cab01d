#include "iPhoneUI/ViewControllers/Guides/Place/Tips/RZGuideLocationMoreTipsTableViewCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZGuideLocationMoreTipsTableViewCell::RZGuideLocationMoreTipsTableViewCell()
{
    const auto title = styledLabel(translatedStringForTag("ios_attractions_tips_other_travellers_see_all_gen"),
                                   resvanaTitle(), resvanaGrayColor01(), 0);
    setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    addFillingSubview(*contentView(), title, {16, 16, 16, 16});
}
