/*
 * Draws the programme's mark by laying three glyphs of the icon font over each other, each in its
 * own colour. It also puts a small version of the mark below an avatar. The mark may depend on
 * style and height only, because the cache key holds nothing else.
 */
#include "UI/Loyalty/RZDotLumaroIcon.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

UIImage RZDotLumaroIcon::uncachedImage() const
{
    // The font's size is a whole number, so a height of 19.5 gives the same glyphs as 19.
    const auto glyph = [font = resvanaFontWithSize(std::floor(height_))](QChar code, const QColor &color) {
        return imageFromIcon(*labelWithCustomFont(font, code, color));
    };
    const QColor yellow = resvanaYellowColor(), white = Qt::white;
    // The body's image sets the size of the canvas, and the other glyphs are drawn from the same
    // origin.
    const UIImage body = glyph(IconGlyph::loyaltyCut, style_ == Style::Yellow ? yellow : white);
    return UIImage::drawn(body.size(), [&](QPainter &painter) {
        painter.drawImage(QPointF(), body.bitmap());
        painter.drawImage(QPointF(), glyph(IconGlyph::loyaltyDot, style_ == Style::Yellow ? white : yellow).bitmap());
        painter.drawImage(QPointF(), glyph(IconGlyph::loyaltyFold, resvanaBrightBlueColor()).bitmap());
    });
}

UIImage RZDotLumaroIcon::userProfileIconForAvatar(const UIImage &avatar) const
{
    const UIImage picture = avatar.isNull() ? UIImage::named("MenuMyResvana") : avatar;
    const UIImage mark = RZDotLumaroIcon(12, style_).image();
    // The avatar shrinks to 80% of its own size and isn't fitted to the icon's height. The canvas
    // is at least as wide as the mark, so the mark isn't clipped at the sides.
    const QSizeF pictureSize = picture.size() * 0.8, size(std::max(height_, mark.size().width()), height_);
    return UIImage::drawn(size, [&](QPainter &painter) {
        painter.drawImage(QRectF({(size.width() - pictureSize.width()) / 2, 0}, pictureSize), picture.bitmap());
        // Drawn last, so the mark covers the avatar where they overlap.
        painter.drawImage(QPointF((size.width() - mark.size().width()) / 2, height_ - mark.size().height()),
                          mark.bitmap());
    });
}
