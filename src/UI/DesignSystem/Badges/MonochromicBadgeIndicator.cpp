#include "UI/DesignSystem/Badges/MonochromicBadgeIndicator.h"

#include "Platform/Text/TextLayout.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QPainter>

static constexpr double smallest = 30;

MonochromicBadgeIndicator::MonochromicBadgeIndicator()
    : fillColor_(resvanaNavyBlueColor03()), valueFont_(resvanaBoldSmallerLight())
{
    resizeToFit();
}

void MonochromicBadgeIndicator::setFillColor(const QColor &color)
{
    fillColor_ = color;
    setNeedsLayout();
}

void MonochromicBadgeIndicator::setTextColor(const QColor &color)
{
    textColor_ = color;
    setNeedsLayout();
}

void MonochromicBadgeIndicator::setValueFont(const UIFont &font)
{
    valueFont_ = font;
    setNeedsLayout();
    resizeToFit();
}

static TextLayout layoutOf(int value, const UIFont &font)
{
    return TextLayout(QString::number(value), font);
}

QSizeF MonochromicBadgeIndicator::sizeThatFits(const QSizeF &) const
{
    return {std::max(smallest, std::ceil(layoutOf(badgeValue(), valueFont_).size().width()) + 10), smallest};
}

// A picture, because holes can't be painted on what lies behind.
void MonochromicBadgeIndicator::layoutSubviews()
{
    const double scale = UIScreen::main().scale();
    QImage picture((bounds().size() * scale).toSize(), QImage::Format_ARGB32_Premultiplied);
    picture.setDevicePixelRatio(scale);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(fillColor_);
    const double radius = bounds().height() / 2;
    painter.drawRoundedRect(QRectF({}, bounds().size()), radius, radius);

    const bool isCutOut = textColor_.alpha() == 0 || !textColor_.isValid();
    if (isCutOut)
        painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
    const TextLayout digits = layoutOf(badgeValue(), valueFont_);
    const QSizeF room = (bounds().size() - digits.size()) / 2;
    digits.paint(painter, {room.width(), room.height()}, isCutOut ? QColor(Qt::black) : textColor_);
    painter.end();
    layer()->setContents(picture);
}
