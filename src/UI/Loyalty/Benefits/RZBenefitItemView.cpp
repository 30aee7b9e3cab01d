/*
 * Builds one row of a benefits list from a tick and a translated title, with a separator above
 * them. The title comes from titleFor(), a static method that the legend also uses to name its
 * discount row.
 */
#include "UI/Loyalty/Benefits/RZBenefitItemView.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/LoyaltyText.h"

RZBenefitItemView::RZBenefitItemView(LumaroBenefit benefit, bool hasTopSeparator)
{
    const auto tick =
        labelWithCustomFont(resvanaFontWithSize(16), IconGlyph::outlinedCheckedCircle, resvanaNavyBlueColor());
    // Lets a long title wrap instead of squeezing the tick.
    keepNaturalWidth(*tick);
    const auto title = styledLabel(titleFor(benefit), resvanaBody(), resvanaNavyBlueColor(), 0);
    const auto separator = std::make_shared<UIView>();
    separator->setBackgroundColor(resvanaGrayColor04());

    addFillingSubview(*this, columnOf({separator, rowOf({tick, title}, 6, UIStackViewAlignment::Center)}, 6),
                      {.bottom = 6});
    // One physical pixel, so a third of a point at scale 3. Without a separator the view stays in
    // the column at height 0.
    activate({separator->height() == (hasTopSeparator ? 1 / UIScreen::main().scale() : 0)});
}

QString RZBenefitItemView::titleFor(LumaroBenefit benefit)
{
    // In the order of the enumeration.
    static constexpr TranslationTag tags[] = {
        "lu_product_discount_header"_tag,         "ios_bp_free_wifi"_tag,
        "hotel_lumaro_freebie_early_checkin"_tag, "hotel_lumaro_freebie_late_checkout"_tag,
        "hotel_lumaro_freebie_shuttle"_tag,       "hotel_lumaro_freebie_welcome_drink"_tag,
        "hotel_lumaro_freebie_bike"_tag,          "ios_request_free_parking"_tag};
    // The value is used directly as the index, so a benefit added to the enumeration needs its tag
    // at the same position.
    return loyaltyText(tags[size_t(benefit)]);
}
