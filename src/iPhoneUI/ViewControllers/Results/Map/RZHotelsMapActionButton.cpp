/*
 * Draws a round map button as a font glyph on a white disc, with the intrinsic size enlarged so
 * that the disc fits around the glyph.
 */
#include "iPhoneUI/ViewControllers/Results/Map/RZHotelsMapActionButton.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QPainter>

static constexpr double discMargin = 2;

RZHotelsMapActionButton::RZHotelsMapActionButton()
{
    titleLabel()->setFont(resvanaFontWithSize(30));
    setTitle("ricon-infobold");
    setTitleColor(resvanaNavyBlueColor());
    setTitleColor(resvanaNavyBlueColor01(), StateHighlighted);
}

std::shared_ptr<RZHotelsMapActionButton> RZHotelsMapActionButton::addTo(UIView &view)
{
    const auto button = std::make_shared<RZHotelsMapActionButton>();
    addConstrainedSubviews(view, {button});
    // Trailing and bottom coordinates grow outwards, so subtracting 20 moves the button into the
    // view.
    activate({button->trailing() == view.trailing() - 20, button->bottom() == view.bottom() - 20});
    return button;
}

QSizeF RZHotelsMapActionButton::intrinsicContentSize() const
{
    // Makes room for the margin on both sides: a 30 by 30 title becomes 34 by 34, which matches
    // the disc's diameter of 2 * (30 / 2 + 2).
    return UIButton::intrinsicContentSize() + 2 * QSizeF(discMargin, discMargin);
}

// The title label is a subview and therefore appears on top of what is painted here. The disc is
// centred on the glyph, not on the bounds, so it stays round and aligned if the button is
// stretched.
void RZHotelsMapActionButton::drawRect(QPainter &painter, const QRectF &)
{
    const QRectF glyph = titleRectForContentRect(contentRectForBounds(bounds()));
    const double radius = glyph.width() / 2 + discMargin;
    painter.setPen(Qt::NoPen);
    painter.setBrush(Qt::white);
    painter.drawEllipse(glyph.center(), radius, radius);
}

QString RZHotelsMapActionButton::defaultAccessibilityLabel() const
{
    return translatedStringForTag("results_map_options");
}
