#include "UI/Loyalty/Aspiring/LumaroSuitcasesView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/Aspiring/StarImage.h"

LumaroSuitcasesView::LumaroSuitcasesView(const Sizes &sizes)
{
    constexpr int stays = 5;
    const auto row = rowOf({}, sizes.spacing);
    std::shared_ptr<UILabel> suitcase;
    for (int stay = 1; stay <= stays; ++stay) {
        const QColor color = stay == stays ? resvanaYellowColor() : resvanaGrayColor02();
        suitcase = labelWithCustomFont(resvanaFontWithSize(sizes.suitcase), QChar(0xB047), color);
        const auto number = labelWithCustomFont(UIFont::boldSystemFont(sizes.number), QString::number(stay), color);
        row->addArrangedSubview(columnOf({suitcase, number}, 5, UIStackViewAlignment::Center));
    }
    const auto star = std::make_shared<UIImageView>(
        starImage(16, sizes.starRadius, sizes.starRadius * 0.7, QColor::fromRgbF(1, 1, 1, 0.9f)));
    addConstrainedSubviews(*this, {star});
    addFillingSubview(*this, row);
    activate({star->centerX() == suitcase->centerX(), star->centerY() == suitcase->centerY()});
}
