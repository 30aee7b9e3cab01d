/*
 * Lays out the loyalty mark and the label in a centred row on a tinted background. Subclasses
 * choose the font, margins and spacing, and the message arrives later through setMessage().
 */
#include "UI/StaySummary/Loyalty/LumaroMessageView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Loyalty/RZLumaroBrandingProvider.h"
#include "UI/StaySummary/SummaryLabel.h"

LumaroMessageView::LumaroMessageView(const UIFont &font, const UIEdgeInsets &margins, double spacing)
    : label_(styledLabel(font, resvanaNavyBlueColor(), 0))
{
    constexpr double markHeight = 24;
    const auto mark = std::make_shared<UIImageView>(RZLumaroBrandingProvider::currentBranding(markHeight).image());
    // The mark keeps its width, so a long message has to wrap beside it.
    keepNaturalWidth(*mark);
    setBackgroundColor(colorWithHexColor(0xf9eab3));
    addFillingSubview(*this, rowOf({mark, label_}, spacing, UIStackViewAlignment::Center), margins);
}
