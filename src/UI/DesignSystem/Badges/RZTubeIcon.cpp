/*
 * Lays out a row of coloured segments from a list of items and can render it to an image. The view
 * is built on first use and then kept; the image and the frame queries go through it, so they
 * describe the same layout. Only addItem discards it, so the height and the spacing must be set
 * before the first use, and the order flag before adding.
 */
#include "UI/DesignSystem/Badges/RZTubeIcon.h"

#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

void RZTubeIcon::addItem(const RZTubeIconItem &item)
{
    // Adding A, B, C with the flag set gives C, B, A. A later change of the flag doesn't move the
    // items already there.
    items_.insert(reversed ? items_.begin() : items_.end(), item);
    view_ = nullptr;
}

const std::shared_ptr<UIView> &RZTubeIcon::view() const
{
    if (view_)
        return view_;
    view_ = std::make_shared<UIView>();
    // The separators are gaps through which this background shows.
    view_->setBackgroundColor(itemSpacingColor);
    double right = 0;
    for (const RZTubeIconItem &item : items_) {
        const auto glyph = labelWithCustomFont(item.iconFont.value_or(resvanaFontWithSize(usualHeight)), item.iconChar,
                                               item.foregroundColor);
        // At least a square: with a height of 19, a glyph of 9 and padding of 2 on both sides, 13
        // becomes 19.
        const double width = std::max(height, item.padding.left + glyph->bounds().width() + item.padding.right);
        // No gap before the first segment. Widths of 19 and 24 with a spacing of 1 cover 0 to 19
        // and 20 to 44.
        const double left = right > 0 ? right + itemSpacing : 0;
        const auto segment = std::make_shared<UIView>(QRectF(left, 0, width, height));
        segment->setBackgroundColor(item.backgroundColor);
        segment->setClipsToBounds(true);
        // Centred in the whole segment, so unequal padding widens it without moving the glyph off
        // the middle; centerOffset does that.
        glyph->setCenter(QPointF(width, height) / 2 + item.centerOffset);
        segment->addSubview(glyph);
        view_->addSubview(segment);
        right = left + width;
    }
    view_->setFrame({0, 0, right, right > 0 ? height : 0});
    return view_;
}

UIImage RZTubeIcon::image() const
{
    if (items_.empty())
        return {};
    // The corners are rounded just while the picture is taken, because view() hands out this same
    // cached view with square ones.
    CALayer &pill = *view()->layer();
    pill.setCornerRadius(cornerRadius);
    pill.setMasksToBounds(true);
    const QImage picture = view()->picture(UIScreen::main().scale());
    pill.setCornerRadius(0);
    pill.setMasksToBounds(false);
    return picture;
}

std::vector<QRectF> RZTubeIcon::framesForAllItems() const
{
    std::vector<QRectF> frames;
    for (const auto &segment : view()->subviews())
        frames.push_back(segment->frame());
    return frames;
}

QRectF RZTubeIcon::frameForItemAtIndex(size_t index) const
{
    const auto &segments = view()->subviews();
    // Counts from the left, so in reversed order 0 is the item added last. An index past the end
    // gives an empty rectangle.
    return index < segments.size() ? segments[index]->frame() : QRectF();
}
