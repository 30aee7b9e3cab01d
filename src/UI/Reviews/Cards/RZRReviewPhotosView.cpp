/*
 * Keeps one tile view per photo and lays the tiles out as a grid of squares. The count drives
 * everything: setNumberOfPhotos grows the pool of tiles, and arrange places the first
 * numberOfPhotos_ of them. Photos and spinners are then set tile by tile, by index.
 */
#include "UI/Reviews/Cards/RZRReviewPhotosView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/UITapGestureRecognizer.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

void RZRReviewPhotosView::setNumberOfPhotos(int count)
{
    numberOfPhotos_ = count;
    // Tiles are added but not removed. A smaller count only hides the surplus, and arrange can
    // rely on a tile for each index below the count.
    while (std::ssize(tiles_) < count)
        addTile();
    for (int index = 0; const auto &tile : tiles_)
        tile->setHidden(!hasTile(index++));
    setNeedsLayout();
}

void RZRReviewPhotosView::addTile()
{
    const int index = int(tiles_.size());
    const auto tile = tiles_.emplace_back(std::make_shared<RZRReviewPhotosViewCell>());
    tile->setAccessibilityLabel(translatedStringForTag("review_photo_number", index + 1));
    // The index is captured for good, so a tile must keep its position in tiles_.
    tile->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this, index] {
        if (tapHandler)
            tapHandler(index);
    }));
    addSubview(tile);
}

void RZRReviewPhotosView::setNumberOfColumns(int count)
{
    Q_ASSERT(count > 0);
    numberOfColumns_ = count;
    setNeedsLayout();
}

void RZRReviewPhotosView::setPhoto(const UIImage &photo, int index)
{
    if (hasTile(index))
        tiles_[size_t(index)]->setPhoto(photo);
}

void RZRReviewPhotosView::setShowsActivityIndicator(bool shows, int index)
{
    if (hasTile(index))
        tiles_[size_t(index)]->setShowsActivityIndicator(shows);
}

QSizeF RZRReviewPhotosView::itemSize(double width) const
{
    // Rounding down keeps a row within the width: with 3 columns, a gap of 4 and a width of 300,
    // (300 - 8) / 3 gives 97.
    const double side = std::floor((width - (numberOfColumns_ - 1) * ReviewSpacing::tiny) / numberOfColumns_);
    return {side, side};
}

QSizeF RZRReviewPhotosView::arrange(const FrameLayout &layout) const
{
    const QSizeF size = itemSize(layout.width());
    const double step = size.width() + ReviewSpacing::tiny;
    QRectF frame;
    for (int index = 0; index < numberOfPhotos_; ++index) {
        // With 3 columns, index 3 gives row 1, column 0. Without photos the loop is skipped, and
        // the empty frame gives a height of 0.
        const auto [row, column] = std::div(index, numberOfColumns_);
        frame = {{column * step, row * step}, size};
        layout.place(*tiles_[size_t(index)], frame);
    }
    return {layout.width(), frame.bottom()};
}
