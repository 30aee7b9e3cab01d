/*
 * Arranges the tags of section 0 in centred lines and keeps their frames in a cache.
 * prepareLayout() measures the items in order and gathers them into a line until the next one
 * would overflow, then placeLine() sets the frames of that line and raises the content height. The
 * two queries read the cache alone, so their answers are as fresh as the last prepareLayout().
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/RZFacilitiesCollectionViewLayout.h"

#include "Core/Tracking/RZOndrevoTracking.h"
#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "UI/DesignSystem/Text/TextMeasurement.h"

RZFacilitiesCollectionViewLayout::RZFacilitiesCollectionViewLayout(SizeForItem sizeForItem)
    : sizeForItem_(std::move(sizeForItem)),
      interItemSpacing_(RZOndrevoTracking::improvedProfilePreferencesExperimentEnabled() ? 10 : 8),
      interLineSpacing_(RZOndrevoTracking::improvedProfilePreferencesExperimentEnabled() ? 12 : 8)
{
}

void RZFacilitiesCollectionViewLayout::prepareLayout()
{
    // Items are appended in order from 0, so the position in the cache is the item's row.
    // layoutAttributesForItemAtIndexPath() relies on this.
    cachedAttributes_.clear();
    contentHeight_ = 0;
    maxWidth_ = collectionView()->bounds().width();
    if (collectionView()->numberOfSections() == 0)
        return;
    size_t lineStart = 0;
    double lineWidth = 0;
    const auto endLine = [&] {
        placeLine(std::span(cachedAttributes_).subspan(lineStart), lineWidth);
        lineStart = cachedAttributes_.size();
    };
    for (int item = 0; item < collectionView()->numberOfItemsInSection(0); ++item) {
        const IndexPath path{0, item};
        const QSizeF size = sizeForItem_(path);
        const double extended = lineWidth + interItemSpacing_ + size.width();
        // With a width of 300, a spacing of 8 and tags of 100, 120 and 90, the line grows to 100,
        // then 228; 326 is too wide, so the third tag wraps. The first tag of a line is accepted
        // at whatever width.
        const bool startsLine = lineStart == cachedAttributes_.size() || extended > maxWidth_;
        if (startsLine)
            endLine();
        lineWidth = startsLine ? size.width() : extended;
        cachedAttributes_.push_back(UICollectionViewLayoutAttributes::forCell(path));
        cachedAttributes_.back()->setSize(size);
    }
    // The loop closes a line when the next one starts, so the last line has to be closed here.
    // Without items the span is empty and placeLine() returns.
    endLine();
}

void RZFacilitiesCollectionViewLayout::placeLine(std::span<const Attributes> line, double width)
{
    if (line.empty())
        return;
    const bool isRightToLeft = collectionView()->isRightToLeft();
    const double top = contentHeight_ > 0 ? contentHeight_ + interLineSpacing_ : 0;
    // A line of 228 in a width of 300 starts at 36. Its first tag, 100 wide, is at x = 36, or at
    // 300 - 36 - 100 = 164 from right to left.
    double start = (maxWidth_ - width) / 2;
    for (const Attributes &tag : line) {
        const QSizeF size = tag->size();
        tag->setFrame({{isRightToLeft ? maxWidth_ - start - size.width() : start, top}, size});
        // The tallest tag of the line decides where the next one begins. `top` is fixed before the
        // loop, so the tags of a line share their upper edge.
        contentHeight_ = std::max(contentHeight_, top + size.height());
        start += size.width() + interItemSpacing_;
    }
}

UICollectionViewElements RZFacilitiesCollectionViewLayout::layoutAttributesForElementsInRect(const QRectF &rect)
{
    UICollectionViewElements found;
    std::ranges::copy_if(cachedAttributes_, std::back_inserter(found),
                         [&](const Attributes &tag) { return tag->frame().intersects(rect); });
    return found;
}

UICollectionViewLayout::Attributes
RZFacilitiesCollectionViewLayout::layoutAttributesForItemAtIndexPath(const IndexPath &path)
{
    const bool isKnown = path.section == 0 && path.row >= 0 && size_t(path.row) < cachedAttributes_.size();
    return isKnown ? cachedAttributes_[size_t(path.row)] : nullptr;
}

QSizeF facilityTagSize(const AttributedString &name, double verticalPadding, const UICollectionView &tags)
{
    constexpr double horizontalPadding = 48;
    // The padding is taken off before measuring and added again below, so that a wrapped name and
    // its padding fit the width together. Before the view has a width, the limit is 0 and not
    // negative.
    const double widest = std::max(0.0, tags.bounds().width() - horizontalPadding);
    const QSizeF text = sizeConstrainedToSize(name, {widest, std::numeric_limits<double>::max()});
    return text + QSizeF(horizontalPadding, verticalPadding);
}
