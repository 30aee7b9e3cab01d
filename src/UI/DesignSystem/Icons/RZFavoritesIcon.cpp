/*
 * Provides the heart for a loved or not loved item as text, as an image and as a bar button. The
 * images are painted from the text in white and shared by all callers, while each bar button gets
 * a new button of its own.
 */
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"

#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Text/TextLayout.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Buttons/RZFavoritesButton.h"
#include "UI/DesignSystem/ResvanaFonts.h"

AttributedString RZFavoritesIcon::favoriteIconForStatus(bool isLoved, const QColor &color, double fontSize)
{
    return AttributedString(isLoved ? "ricon-heart" : "ricon-olheart",
                            {.font = resvanaFontWithSize(fontSize), .color = color});
}

static UIImage heartImage(bool isLoved)
{
    const TextLayout glyph(RZFavoritesIcon::favoriteIconForStatus(isLoved), UIFont());
    // The image is 4 taller than the glyph, which is painted 3 down, so 3 are free above and 1
    // below.
    const QSizeF size = glyph.pixelAlignedSize(UIScreen::main().scale()) + QSizeF(0, 4);
    return UIImage::drawn(size, [&](QPainter &painter) { glyph.paint(painter, {0, 3}, Qt::white); });
}

const UIImage &RZFavoritesIcon::imageForStatus(bool isLoved)
{
    // isLoved is the index, so the image for false has to come first. Both are made together,
    // whichever is asked for.
    return singleton([] { return std::array{heartImage(false), heartImage(true)}; })[isLoved];
}

std::shared_ptr<UIBarButtonItem> RZFavoritesIcon::barButtonItemForStatus(bool isLoved, std::function<void()> action)
{
    const auto button = std::make_shared<RZFavoritesButton>();
    button->setSelected(isLoved);
    // Follows the selected state, so the size is that of the heart being shown.
    button->sizeToFit();
    button->onTap(std::move(action));
    return std::make_shared<UIBarButtonItem>(button);
}
