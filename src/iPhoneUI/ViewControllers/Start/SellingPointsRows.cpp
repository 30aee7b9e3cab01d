/*
 * Turns the selling point strings into rows of a tick and a wrapping text.
 */
#include "iPhoneUI/ViewControllers/Start/SellingPointsRows.h"

#include "Core/Localization/SellingPoints.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

void showSellingPoints(UIStackView &stack, const QColor &textColor)
{
    // Clearing first lets callers repeat the call after a language or data change without doubling
    // the rows.
    removeArrangedSubviews(stack);
    for (const QString &text : uniqueSellingPointStrings()) {
        const auto tick = labelWithCustomFont(resvanaFontWithSize(18), "ricon-tickfull", resvanaGreenColor());
        // The tick keeps its width, so the text gets the rest of the row.
        keepNaturalWidth(*tick);
        const auto label = styledLabel(text, resvanaSystemFourteen(), textColor, 0);
        stack.addArrangedSubview(rowOf({tick, label}, 10, UIStackViewAlignment::Center));
    }
}
