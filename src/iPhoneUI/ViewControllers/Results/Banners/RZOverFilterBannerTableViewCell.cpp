#include "iPhoneUI/ViewControllers/Results/Banners/RZOverFilterBannerTableViewCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIStackView.h"
#include "UI/DesignSystem/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UILabel> label(const QString &text, const UIFont &font)
{
    auto label = std::make_shared<UILabel>();
    label->setText(text);
    label->setFont(font);
    label->setTextColor(resvanaGrayColor01());
    label->setTextAlignment(TextAlignment::Center);
    label->setNumberOfLines(0);
    return label;
}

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
        icon, label(translatedStringForTag("ios_sr_no_results_header"), resvanaHeading1Light()),
        label(translatedStringForTag("ios_sr_no_results_body"), resvanaBodyLight())});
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
