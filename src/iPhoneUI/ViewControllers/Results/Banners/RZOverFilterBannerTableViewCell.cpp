#include "iPhoneUI/ViewControllers/Results/Banners/RZOverFilterBannerTableViewCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/UIStackView.h"
#include "UI/DesignSystem/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/Results/Banners/CenteredLabel.h"

RZOverFilterBannerTableViewCell::RZOverFilterBannerTableViewCell(UITableViewCellStyle style,
                                                                 const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier)
{
    constexpr double margin = 24;
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    const auto icon = labelWithCustomFont(resvanaFontWithSize(68), "ricon-poor", resvanaGrayColor04());
    icon->setTextAlignment(TextAlignment::Center);
    const auto column = std::make_shared<UIStackView>(std::vector<std::shared_ptr<UIView>>{
        icon, centeredLabel(resvanaHeading1Light(), translatedStringForTag("ios_sr_no_results_header")),
        centeredLabel(resvanaBodyLight(), translatedStringForTag("ios_sr_no_results_body"))});
    column->setAxis(UILayoutConstraintAxis::Vertical);
    column->setSpacing(8);
    column->setTranslatesAutoresizingMaskIntoConstraints(false);
    contentView()->addSubview(column);
    activate({
        column->top() == contentView()->top() + margin,
        column->bottom() == contentView()->bottom() - margin,
        column->leading() == contentView()->leading() + margin,
        column->trailing() == contentView()->trailing() - margin,
    });
}
