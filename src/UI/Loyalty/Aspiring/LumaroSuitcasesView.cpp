/*
 * Builds a row of five columns, each a suitcase above its number, and a star behind the last. All
 * of it happens in the constructor, from the measures in Style.
 */
#include "UI/Loyalty/Aspiring/LumaroSuitcasesView.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/Aspiring/StarImage.h"

LumaroSuitcasesView::LumaroSuitcasesView(const Style &style)
{
    constexpr int stays = 5;
    const auto row = rowOf({}, style.spacing);
    std::shared_ptr<UILabel> suitcase;
    for (int stay = 1; stay <= stays; ++stay) {
        const QColor color = stay == stays ? resvanaYellowColor() : resvanaGrayColor02();
        suitcase = labelWithCustomFont(resvanaFontWithSize(style.suitcase), IconGlyph::suitcase, color);
        const auto number = labelWithCustomFont(UIFont::boldSystemFont(style.number), QString::number(stay), color);
        keepNaturalWidth(*suitcase);
        row->addArrangedSubview(columnOf({suitcase, number}, 5, UIStackViewAlignment::Center));
    }
    const auto star =
        std::make_shared<UIImageView>(starImage(16, style.starRadius, style.starRadius * 0.7, style.starColor));
    // Added before the row, so it is drawn behind. Only its centre is tied, to the last suitcase,
    // which the loop left in `suitcase`, so a large star sticks out without stretching the row.
    addConstrainedSubviews(*this, {star});
    addFillingSubview(*this, row);
    activate({star->centerX() == suitcase->centerX(), star->centerY() == suitcase->centerY()});
}
