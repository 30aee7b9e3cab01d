#include "iPhoneUI/ViewControllers/Results/Banners/RZHotelResultsLoginBannerCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/RZAttributedStringProvider.h"

RZHotelResultsLoginBannerCell::RZHotelResultsLoginBannerCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), card_(std::make_shared<UIView>()),
      mainTextLabel_(std::make_shared<UILabel>())
{
    constexpr double margin = 12, gap = 5;
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    card_->setBackgroundColor(resvanaNavyBlueColor());
    card_->layer()->setCornerRadius(3);
    mainTextLabel_->setNumberOfLines(0);
    const auto icon = labelWithCustomFont(resvanaFontWithSize(24), "ricon-avatar", resvanaYellowColor());

    addFillingSubview(*contentView(), card_, {gap, gap, 0, gap});
    addConstrainedSubviews(*card_, {icon, mainTextLabel_});
    icon->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    icon->setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    activate({
        icon->leading() == card_->leading() + margin,
        icon->centerY() == card_->centerY(),
        mainTextLabel_->leading() == icon->trailing() + margin,
        mainTextLabel_->trailing() == card_->trailing() - margin,
        mainTextLabel_->top() == card_->top() + margin,
        mainTextLabel_->bottom() == card_->bottom() - margin,
    });
}

std::shared_ptr<RZHotelResultsLoginBannerCell>
RZHotelResultsLoginBannerCell::cellForTableView(UITableView &table, const HotelResultsBanner &banner)
{
    static const QString identifier = QStringLiteral("RZHotelResultsLoginBannerCell");
    auto cell = table.dequeueReusableCellWithIdentifier<RZHotelResultsLoginBannerCell>(identifier);
    if (!cell)
        cell = std::make_shared<RZHotelResultsLoginBannerCell>(UITableViewCellStyle::Default, identifier);
    cell->setBanner(banner);
    return cell;
}

void RZHotelResultsLoginBannerCell::setBanner(const HotelResultsBanner &banner)
{
    const QString color = QStringLiteral("<font color=\"resvanaYellowColor\">"), end = QStringLiteral("</font>");
    const int deals = banner.dealsCount, discount = banner.discountPercent;
    const QString text = discount != 0
        ? pluralizedStringForTag("ios_sr_banner_sign_in_main_text", deals, color, end, discount)
        : pluralizedStringForTag("ios_sr_banner_sign_in_main_text_2", deals, color, end);
    mainTextLabel_->setAttributedText(RZAttributedStringProvider::attributedStringForTag(
        text, {.font = resvanaSubtitleMedium(), .color = QColor(Qt::white)}));
}
