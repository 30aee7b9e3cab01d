/*
 * Builds the legend as a column of icon and text rows in front of a bubble. setHotel() makes the
 * rows anew from the property's freebies, with an optional discount row on top, and fits their
 * insets to the bubble's current state. The pin's position goes straight to the bubble.
 */
#include "UI/Loyalty/Benefits/RZLumaroBenefitsView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Badges/RZTubeIcon.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/Benefits/RZBenefitItemView.h"
#include "UI/Loyalty/Benefits/RZGInfoBubbleView.h"

static std::shared_ptr<UIView> legendRow(QChar glyph, double glyphSize, const QString &text)
{
    RZTubeIcon badge;
    badge.height = 26;
    badge.addItem(
        {.iconChar = glyph, .backgroundColor = resvanaBrightBlueColor(), .iconFont = resvanaFontWithSize(glyphSize)});
    const auto icon = std::make_shared<UIImageView>(badge.image());
    // A fixed square makes the texts of all rows start at the same place, whatever the width of
    // the drawn badge.
    activate({icon->width() == badge.height, icon->height() == badge.height});
    const auto label = styledLabel(text, resvanaSystemFourteen(), resvanaNavyBlueColor(), 0);
    return rowOf({icon, label}, 10, UIStackViewAlignment::Center);
}

RZLumaroBenefitsView::RZLumaroBenefitsView() : bubble_(std::make_shared<RZGInfoBubbleView>(QColor(223, 228, 233)))
{
    addFillingSubview(*this, bubble_);
}

void RZLumaroBenefitsView::setBackgroundVisible(bool isVisible)
{
    bubble_->setHidden(!isVisible);
}

void RZLumaroBenefitsView::setPinPositionX(double x)
{
    // A stricter limit than the bubble's own 8: an offset of 12 becomes 20 here.
    bubble_->setPinPositionX(std::max(x, 20.0));
}

void RZLumaroBenefitsView::setHotel(const Hotel &hotel, bool showsDiscount)
{
    constexpr double spacing = 4;
    std::vector<std::shared_ptr<UIView>> rows;
    if (showsDiscount)
        rows.push_back(legendRow(IconGlyph::percent, 10, RZBenefitItemView::titleFor(LumaroBenefit::Discount)));
    for (const QString &name : hotel.lumaroFreebies.freebies()) {
        // The result is dereferenced at once, so each name has to belong to a known freebie type.
        const RZLumaroFreebieType &type = *RZLumaroFreebieTypes::freebieTypeForTypeName(name);
        rows.push_back(legendRow(type.iconChar, type.benefit == LumaroBenefit::BikeRental ? 12 : 20,
                                 translatedStringForTag(type.localizationTag)));
    }
    // Without this a second call would lay the new rows over the old ones.
    if (rows_)
        rows_->removeFromSuperview();
    rows_ = columnOf(std::move(rows), spacing);
    // Read here and not again, so hiding the bubble later would leave the side insets at 4. The
    // top inset is 6 + 4 = 10 in either case, as it leaves room for the pin.
    const double side = bubble_->isHidden() ? 0 : spacing;
    addFillingSubview(*this, rows_, {RZGInfoBubbleView::pinHeight + spacing, side, spacing, side});
}
