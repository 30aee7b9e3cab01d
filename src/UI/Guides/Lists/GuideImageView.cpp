/*
 * Delays loading a photo until the view's size is known. showPhoto only sets the photo and asks
 * for a layout; layoutSubviews then records the size and starts the load. The placeholders are
 * drawn once for each key and taken from a cache afterwards.
 */
#include "UI/Guides/Lists/GuideImageView.h"

#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Icons/RZSimpleImageBlockCache.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/GuideSymbols.h"
#include "UI/ViewUtilities/ImageDrawing.h"

GuideImageView::GuideImageView()
{
    setFill(true);
    setCornerRadius(0);
    setHidesActivityIndicator(true);
}

void GuideImageView::showPhoto(const QUrl &url, const UIImage &placeholder)
{
    // Showing the same photo again, as when a cell is refreshed, keeps the loaded image. An empty
    // URL always goes on, because its placeholder may have changed.
    if (photo() && !url.isEmpty() && photo()->url() == url)
        return;
    setPhoto(nullptr);
    setDefaultImage(placeholder);
    setPlaceholderImage(placeholder);
    setPhoto(std::make_shared<URLImage>(url));
    setNeedsLayout();
}

void GuideImageView::layoutSubviews()
{
    URLImageView::layoutSubviews();
    // A photo that already has this size isn't loaded again, so repeated layouts cost nothing; a
    // resized view does load anew.
    if (bounds().isEmpty() || !photo() || photo()->filledSize() == bounds().size())
        return;
    photo()->setFilledSize(bounds().size());
    if (!photo()->url().isEmpty())
        loadImage();
}

static UIImage symbolImage(const UIFont &font, QChar symbol, const QColor &color, const QColor &background,
                           const QSizeF &size)
{
    // The key holds only glyph and background, as in "guide_symbol_58898_#dde2e7". Callers that
    // share both must also agree on font, size and glyph colour.
    const QString key = QStringLiteral("guide_symbol_%1_%2").arg(int(symbol.unicode())).arg(background.name());
    return RZSimpleImageBlockCache::cachedImageForKey(key, [&] {
        return mergeImages(imageFromColor(background, size), imageFromIcon(*labelWithCustomFont(font, symbol, color)));
    });
}

UIImage citySymbolImage(qint64 cityUFI)
{
    constexpr QSizeF widerThanAnyFrame(1200, 240); // so that only its empty sides are cut off
    return symbolImage(cityGuideFontWithSize(100), iconTypeForUFI(cityUFI), QColor(181, 194, 209),
                       QColor(221, 226, 231), widerThanAnyFrame);
}

UIImage placeSymbolImage(GuidePlaceKind kind)
{
    return symbolImage(resvanaFontWithSize(24), characterIconForMapLocationType(kind), Qt::white,
                       colorForMapLocationType(kind), {72, 72});
}
