/*
 * Computes the frames of the photo strip from the photos' orientations. prepareForFullReload()
 * sets how many photos there are, and updateLayoutForRow() fills in an orientation when its photo
 * has loaded. Both invalidate the layout, whereupon prepareLayout() packs everything again from
 * the first photo through a fresh SlotGrid. The other methods only read the resulting frames_ and
 * maxEdgeX_.
 */
#include "iPhoneUI/ViewControllers/QuickView/Photos/RZQuickGalleryCollectionViewFlowLayout.h"

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "iPhoneUI/ViewControllers/QuickView/RZQuickViewTraits.h"

#include <set>

namespace {

constexpr double gap = 0.5;

// Slots are numbered by screenful, within it by row, and then by column.
class SlotGrid
{
public:
    // The division is rounded down to whole rows and must give at least one. Six slots in a height
    // of two cells make three slots a row.
    explicit SlotGrid(const RZQuickViewTraits &traits)
        : cell_(traits.portraitPictureSize), slotsInScreen_(traits.numberOfPicturesInAScreen),
          slotsInRow_(slotsInScreen_ / int(traits.galleryViewHeight / cell_.height()))
    {
    }

    // With six slots a screen and three a row, a landscape photo starting at slot 2 also takes
    // slot 6, on the next screen. The next photo still gets slot 3, and slot 6 is skipped later.
    // That is why a set is kept and not a counter.
    QRectF take(bool isLandscape)
    {
        int slot = 0;
        while (taken_.contains(slot) || (isLandscape && taken_.contains(rightOf(slot))))
            ++slot;
        taken_.insert({slot, isLandscape ? rightOf(slot) : slot});
        // For slot 9 of that grid this gives column 9 / 6 * 3 + 9 % 3 = 3, and the next line gives
        // row 9 % 6 / 3 = 1.
        const int column = slot / slotsInScreen_ * slotsInRow_ + slot % slotsInRow_;
        const int row = slot % slotsInScreen_ / slotsInRow_;
        return {column * (cell_.width() + gap), row * (cell_.height() + gap) + gap,
                isLandscape ? 2 * cell_.width() + gap : cell_.width(), cell_.height()};
    }

private:
    int rightOf(int slot) const
    {
        // The last slot of a row continues in the same row of the next screen: 2 leads to 6, and 5
        // to 9.
        return (slot + 1) % slotsInRow_ != 0 ? slot + 1 : slot + 1 + slotsInScreen_ - slotsInRow_;
    }

    // The constructor computes slotsInRow_ from the two members before it, so the order of these
    // declarations must stay.
    const QSizeF cell_;
    const int slotsInScreen_, slotsInRow_;
    std::set<int> taken_;
};

} // namespace

void RZQuickGalleryCollectionViewFlowLayout::prepareForFullReload(size_t numberOfImages)
{
    isLandscape_.assign(numberOfImages, std::nullopt);
    invalidateLayout();
}

void RZQuickGalleryCollectionViewFlowLayout::updateLayoutForRow(size_t row, bool isLandscape)
{
    // Rows past the end of the list are ignored. A cell that shows a photo again reports its
    // orientation again, which mustn't trigger another layout.
    if (row >= isLandscape_.size() || isLandscape_[row])
        return;
    isLandscape_[row] = isLandscape;
    invalidateLayout();
}

void RZQuickGalleryCollectionViewFlowLayout::prepareLayout()
{
    SlotGrid grid(RZQuickViewTraits::current());
    frames_.clear();
    maxEdgeX_ = 0;
    // An unknown orientation compares unequal to true and so takes one slot. The maximum is needed
    // because the last photo isn't always the one furthest right.
    for (const std::optional<bool> isLandscape : isLandscape_)
        maxEdgeX_ = std::max(maxEdgeX_, frames_.emplace_back(grid.take(isLandscape == true)).right() + gap);
}

QSizeF RZQuickGalleryCollectionViewFlowLayout::collectionViewContentSize()
{
    // The content is at least as large as the strip, and its height is no more than the strip's.
    return collectionView()->bounds().size().expandedTo({maxEdgeX_, 0});
}

UICollectionViewElements RZQuickGalleryCollectionViewFlowLayout::layoutAttributesForElementsInRect(const QRectF &rect)
{
    UICollectionViewElements elements;
    for (int item = 0; item < std::ssize(frames_); ++item) {
        if (frames_[size_t(item)].intersects(rect))
            elements.push_back(layoutAttributesForItemAtIndexPath({0, item}));
    }
    return elements;
}

UICollectionViewLayout::Attributes
RZQuickGalleryCollectionViewFlowLayout::layoutAttributesForItemAtIndexPath(const IndexPath &path)
{
    if (path.row >= std::ssize(frames_))
        return nullptr;
    auto attributes = UICollectionViewLayoutAttributes::forCell(path);
    attributes->setFrame(frames_[size_t(path.row)]);
    return attributes;
}
