/*
 * Lays out a white card with the icon, title and tagline beside the numbered suitcases. The
 * constructor builds all of it but leaves the title empty; setResvanasCount() fills it.
 */
#include "UI/Loyalty/Aspiring/RZSRWideAspiringLumaroBannerCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Loyalty/Aspiring/LumaroSuitcasesView.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"

RZSRWideAspiringLumaroBannerCell::RZSRWideAspiringLumaroBannerCell(UITableViewCellStyle style,
                                                                   const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier),
      lumaroTitleLabel_(styledLabel(UIFont::boldSystemFont(30), resvanaGrayColor(), 0))
{
    const auto tagline =
        styledLabel("aspiring_lumaro_ipad_subtitle"_tag, UIFont::boldSystemFont(16), resvanaGrayColor(), 0);
    // The icon has a column of its own, so that its leading alignment doesn't apply to the texts.
    const auto texts = columnOf(
        {columnOf({std::make_shared<UIImageView>(RZDotLumaroIcon(24).image())}, 0, UIStackViewAlignment::Leading),
         columnOf({lumaroTitleLabel_, tagline}, 5)},
        15);
    const auto suitcases = std::make_shared<LumaroSuitcasesView>(LumaroSuitcasesView::Style{
        .suitcase = 26, .number = 22, .spacing = 5, .starRadius = 40, .starColor = QColor(230, 230, 230)});

    const auto container = withMargins(rowOf({texts, suitcases}, 20, UIStackViewAlignment::Center), {10, 10, 15, 15});
    container->setBackgroundColor(Qt::white);
    // The star is 80 points across and may reach beyond the card, where it is cut off.
    container->setClipsToBounds(true);
    addFillingSubview(*contentView(), container, {10, 10, 10, 10});
    // Lets the table show through the margin of 10 around the card.
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
}

void RZSRWideAspiringLumaroBannerCell::setResvanasCount(int count)
{
    // Membership takes five stays, so 4 leaves 1 and 3 leaves 2. Another count clears the title,
    // even one set before.
    lumaroTitleLabel_->setText(count == 4       ? translatedStringForTag("aspiring_lumaro_ipad_resvanas_left_1")
                                   : count == 3 ? translatedStringForTag("aspiring_lumaro_ipad_resvanas_left_2")
                                                : QString());
}
