/*
 * Computes each frame on a result card from its content and width, without touching the card's
 * views. The passes depend on their order: the column beside the photo sets columnEnd_, the part
 * below starts from there and sets the height, and the photo then fills that height. Text sizes
 * come from a shared cache, because the same card is measured once for its row height and again
 * when it is laid out.
 */
#include "iPhoneUI/ViewControllers/Results/Card/HotelCardLayout.h"

#include "Core/Support/RuntimeCache.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/Text/TextLayout.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/Properties/RZNoCreditCardNeededView.h"
#include "UI/DesignSystem/Properties/RZSaleTagView.h"

#include <cmath>

// This is 100: a margin of 5, the photo's 90 and a gap of 5.
static constexpr double columnStart = HotelCardLayout::thumbnailSide + 10;

namespace {

// The cache key for one text measurement. Whatever changes the measured size between two calls has
// to be part of it.
struct MeasuredText
{
    AttributedString string;
    int numberOfLines;
    double width;
    // Taken when the key is made, so a change of the preferred text size misses the old entries.
    UIContentSizeCategory textSize = preferredContentSizeCategory();

    friend bool operator==(const MeasuredText &, const MeasuredText &) = default;
    // Hashes two of the fields. Keys that differ only in line count or text size share a hash, and
    // the equality operator still tells them apart.
    friend size_t qHash(const MeasuredText &text, size_t seed = 0) { return qHashMulti(seed, text.string, text.width); }
};

} // namespace

static std::shared_ptr<RuntimeCache> sizes()
{
    return RuntimeCache::cacheForContext("HotelSearchResultCardView");
}

void HotelCardLayout::purge()
{
    sizes()->removeAllObjects();
}

// In whole points.
static QSizeF sizeOf(const HotelCardContent::Text &text, double width)
{
    // Returns before the insets are added, or an empty badge would still take up their space.
    if (text.string.isEmpty())
        return {0, 0};
    const auto &[top, left, bottom, right] = text.insets;
    // Insets come off before measuring and go back on afterwards. At width 100 with 4 on either
    // side, the text is measured at 92; if it needs 41.2, the result is 49.2, rounded up to 50 so
    // that the text isn't cut.
    const MeasuredText measured{text.string, text.numberOfLines, width - left - right};
    const QSizeF size = sizes()->objectForKey(measured, [&] {
        // Uses the label's layout parameters, so that the label gets a cache hit.
        return TextLayout(text.string, UIFont(),
                          {.width = measured.width,
                           .numberOfLines = text.numberOfLines,
                           .lineBreakMode = LineBreakMode::TruncatingTail,
                           .isRightToLeft = UIApplication::shared().isRightToLeft()})
            .size();
    });
    return {std::ceil(size.width() + left + right), std::ceil(size.height() + top + bottom)};
}

HotelCardLayout::HotelCardLayout(const HotelCardContent &content, double width) : width_(width)
{
    placeColumn(content);
    placeBelow(content);
    placePhoto(content);
}

// An empty text has no height, so it returns the given top and the next text moves up into its
// place.
double HotelCardLayout::placeInColumn(const HotelCardContent &content, HotelCardText text, double top, double width)
{
    QRectF &frame = at(text);
    frame = {{columnStart, top}, sizeOf(content[text], width)};
    return frame.bottom();
}

// Measures first, since the left edge depends on the text's width. On a card 310 wide, a text of
// 60 starts at 310 - 5 - 60 = 245.
double HotelCardLayout::placeAtEnd(const HotelCardContent &content, HotelCardText text, double top)
{
    const QSizeF size = sizeOf(content[text], width_ - columnStart - margin);
    QRectF &frame = at(text);
    frame = {{width_ - margin - size.width(), top}, size};
    return frame.bottom();
}

void HotelCardLayout::placeColumn(const HotelCardContent &content)
{
    using enum HotelCardText;
    constexpr double disclosureWidth = 15;
    // A card 310 wide gives a block of 205 and a column of 190.
    const double blockWidth = width_ - columnStart - margin, columnWidth = blockWidth - disclosureWidth;

    double end = width_ - margin, nameWidth = columnWidth;
    // The corner image touches the card's trailing edge, so the seen badge ends where the image
    // begins and the name gives up the image's width.
    if (content.isFavorite) {
        static const QSizeF corner = UIImage::named("heart_triangle_corner").size();
        favoriteCorner = {{width_ - corner.width(), 0}, corner};
        end = favoriteCorner.left();
        nameWidth = blockWidth - corner.width();
    }
    // Placed before the name, which gets only the width that this badge leaves.
    const QSizeF seen = sizeOf(content[Seen], blockWidth);
    at(Seen) = {{end - seen.width(), margin}, seen};

    double top = placeInColumn(content, Name, margin, nameWidth - seen.width());
    for (const HotelCardText text : {Type, Match, Review, Wifi, LatestResvana, Urgency, DistanceToAddress})
        top = placeInColumn(content, text, top, columnWidth);
    if (content.creditCardRule != CreditCardRule::Needed) {
        // A temporary view does the measuring. It needs the same extended state as the card's own
        // view, or the space reserved here wouldn't fit.
        RZNoCreditCardNeededView measured;
        measured.setExtended(content.creditCardRule == CreditCardRule::NeverNeeded);
        noCreditCard = {{columnStart, top + margin}, measured.sizeThatFits({columnWidth, 0})};
        top = std::ceil(noCreditCard.bottom());
    }
    columnEnd_ = placeInColumn(content, Bonus, top, columnWidth);
}

void HotelCardLayout::placeBelow(const HotelCardContent &content)
{
    using enum HotelCardText;
    // Starts below whichever is lower, photo or column: a column ending at 80 gives 95 + 1 = 96,
    // one ending at 120 gives 125 + 1 = 126.
    double bottom = std::max(margin + thumbnailSide, columnEnd_ + margin) + 1;
    bottom = placeAtEnd(content, GroupRecommendation, bottom);
    if (content.salePercents > 0) {
        const QSizeF size = RZSaleTagView::estimatedSizeForSalePercents(content.salePercents);
        saleTag = {{width_ - margin - size.width(), bottom + margin}, size};
        bottom = saleTag.bottom();
    }
    // The check keeps the margin from being added when there is no price.
    if (!content[NightsPrice].string.isEmpty())
        bottom = placeAtEnd(content, NightsPrice, bottom + margin);
    bottom = placeAtEnd(content, Budget, bottom);
    // A short column with nothing below it gives 96 + 5 = 101.
    height = std::max(bottom, margin + thumbnailSide) + margin;
}

void HotelCardLayout::placePhoto(const HotelCardContent &content)
{
    using enum HotelCardText;
    constexpr double minDealHeight = 30;
    photo = {margin, margin, thumbnailSide, height - 2 * margin};
    if (content[Deal].string.isEmpty())
        return;
    // The deal label takes its height from the bottom of the photo, so the card doesn't grow. At
    // height 101 the photo spans 5 to 96; a label of 30 cuts it off at 66 and fills the rest.
    const double dealHeight = std::max(minDealHeight, sizeOf(content[Deal], thumbnailSide).height());
    photo.setBottom(photo.bottom() - dealHeight);
    at(Deal) = {photo.left(), photo.bottom(), thumbnailSide, dealHeight};
}
