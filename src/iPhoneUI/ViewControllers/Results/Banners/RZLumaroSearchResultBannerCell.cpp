/*
 * Builds a white row with a logo and a wrapping label, underlined by a yellow line. The
 * constructor arranges the views once and showText then fills the label; prepareForReuse calls
 * showText again, so a recycled cell keeps its views and refreshes its text alone.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/RZLumaroSearchResultBannerCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"

RZLumaroSearchResultBannerCell::RZLumaroSearchResultBannerCell(UITableViewCellStyle style,
                                                               const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), title_(styledLabel(resvanaBodySmallerLight(), resvanaGrayColor01(), 0))
{
    constexpr double margin = 5, spacing = 8;
    const auto logo = std::make_shared<UIImageView>(RZLumaroTubeIcon({.discount = true, .lumaroPlate = false}).image());
    // Keeps the logo from stretching, so the label gets the rest of the row and wraps within it.
    keepNaturalWidth(*logo);
    const auto container =
        withMargins(rowOf({logo, title_}, spacing, UIStackViewAlignment::Center), {spacing, margin, spacing, margin});
    container->setBackgroundColor(Qt::white);
    const auto border = std::make_shared<UIView>();
    border->setBackgroundColor(resvanaYellowColor());

    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // The bottom margin is zero, so the yellow line sits on the cell's lower edge, while the other
    // three sides keep 5 points.
    addFillingSubview(*contentView(), columnOf({container, border}), {margin, margin, 0, margin});
    activate({border->height() == 2});
    showText();
}

// The language may have changed meanwhile.
void RZLumaroSearchResultBannerCell::prepareForReuse()
{
    UITableViewCell::prepareForReuse();
    showText();
}

void RZLumaroSearchResultBannerCell::showText()
{
    title_->setText(translatedStringForTag("lumaro_discount_included_in_price"));
}
