/*
 * Shows photos in a grid that scrolls sideways, as one line of squares or as a mosaic in groups of
 * five. The cell is the grid's data source and delegate: tileCount() adds empty tiles to the
 * photos while more are expected, and sizeOfTile() serves both the layout and the tiles. For
 * right-to-left languages the whole grid is mirrored and each tile's content is mirrored back.
 */
#include "UI/PropertyPage/Photos/GalleryCell.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"
#include "UI/PropertyPage/Photos/GalleryItemCell.h"
#include "UI/ViewUtilities/ScreenTraits.h"

static constexpr double tileSpacing = 2;
static constexpr int mosaicGroupSize = 5;
static const QString tileIdentifier = QStringLiteral("GalleryItemCell");

GalleryCell::GalleryCell(Style style) : style_(style)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    const auto layout = std::make_shared<UICollectionViewFlowLayout>();
    layout->setScrollDirection(UICollectionViewScrollDirection::Horizontal);
    layout->setMinimumLineSpacing(tileSpacing);
    layout->setMinimumInteritemSpacing(tileSpacing);

    const QRectF frame(0, 0, contentView()->bounds().width(), optimalHeight());
    galleryGridView_ = std::make_shared<UICollectionView>(frame, layout);
    galleryGridView_->setAutoresizingMask(FlexibleWidth);
    galleryGridView_->setBackgroundColor(Qt::white);
    galleryGridView_->setShowsHorizontalScrollIndicator(false);
    galleryGridView_->setScrollsToTop(false);
    // The direction is handled by mirroring() alone; a grid that also reversed itself would be
    // turned twice.
    galleryGridView_->setSemanticContentAttribute(UISemanticContentAttribute::ForceLeftToRight);
    galleryGridView_->setTransform(mirroring());
    galleryGridView_->registerClassForCellWithReuseIdentifier<GalleryItemCell>(tileIdentifier);
    galleryGridView_->setDataSource(this);
    galleryGridView_->setDelegate(this);
    contentView()->addSubview(galleryGridView_);
}

void GalleryCell::configureWithImageURLs(const std::vector<PhotoURL> &photos)
{
    QList<QUrl> paths;
    std::ranges::transform(photos, std::back_inserter(paths), &PhotoURL::URL);
    // An equal list is skipped too, which spares the tiles a reload. An empty list therefore never
    // clears the photos, while a different list of the same length replaces them.
    if (paths.size() < imagePaths_.size() || paths == imagePaths_)
        return;
    imagePaths_ = paths;
    galleryGridView_->reloadData();
}

void GalleryCell::setChainLogo(const QUrl &logo)
{
    if (std::exchange(chainLogoURL_, logo) != logo)
        galleryGridView_->reloadData();
}

void GalleryCell::setAwaitsPhotos(bool awaits)
{
    const int before = tileCount();
    awaitsPhotos_ = awaits;
    // With three photos, waiting raises the count from 3 to 5 and the grid reloads. With five or
    // more it changes nothing.
    if (tileCount() != before)
        galleryGridView_->reloadData();
}

int GalleryCell::tileCount() const
{
    return std::max(int(imagePaths_.size()), awaitsPhotos_ ? mosaicGroupSize : 0);
}

double GalleryCell::optimalItemHeight()
{
    if (iPhone6PlusScreenOrLarger())
        return 105;
    return iPhone6ScreenOrLarger() ? 95 : 80;
}

double GalleryCell::optimalHeight() const
{
    // Two squares and the gap between them: 2 * 80 + 2 = 162 on the smallest screens.
    return style_ == Style::Mosaic ? 2 * optimalItemHeight() + tileSpacing : optimalItemHeight();
}

QSizeF GalleryCell::sizeOfTile(int index) const
{
    constexpr double largeAspectRatio = 4.0 / 3;
    // Place 0 of each group is the large photo; places 1 to 4 form two columns of two squares. A
    // last tile at place 1 or 3 would leave a gap below it, so it becomes large as well. Of seven
    // photos, index 6 has place 1 and is large; with an eighth, indexes 6 and 7 are squares.
    const int place = index % mosaicGroupSize;
    const bool wouldStandAlone = index == tileCount() - 1 && place % 2 == 1;
    if (style_ == Style::Strip || (place != 0 && !wouldStandAlone))
        return {optimalItemHeight(), optimalItemHeight()};
    // A single photo fills the row. Otherwise a height of 162 gives a width of 216.
    const double width = tileCount() == 1 ? bounds().width() : std::round(optimalHeight() * largeAspectRatio);
    return {width, optimalHeight()};
}

// Applied to the grid, so that it starts at the right, and again to each tile.
QTransform GalleryCell::mirroring() const
{
    return QTransform::fromScale(RZSettings::shared()->isRTL() ? -1 : 1, 1);
}

std::shared_ptr<UICollectionViewCell> GalleryCell::collectionViewCellForItemAtIndexPath(UICollectionView &grid,
                                                                                        const IndexPath &path)
{
    const auto tile = grid.dequeueReusableCellWithReuseIdentifier<GalleryItemCell>(tileIdentifier, path);
    // Past the end of the list, value() returns an empty URL, which leaves the tile grey.
    tile->configureWithPath(imagePaths_.value(path.row), sizeOfTile(path.row));
    // The other tiles get an empty URL, to remove a logo left from an earlier use as the first
    // tile.
    tile->setChainLogo(path.row == 0 ? chainLogoURL_ : QUrl());
    tile->contentView()->setTransform(mirroring());
    tile->setIsAccessibilityElement(path.row < imagePaths_.size());
    tile->setAccessibilityLabel(translatedStringForTag("hotel_photo_position", path.row + 1, int(imagePaths_.size())));
    return tile;
}

void GalleryCell::collectionViewDidSelectItemAtIndexPath(UICollectionView &grid, const IndexPath &path)
{
    grid.deselectItemAtIndexPath(path, false);
    // While photos are awaited, the index can be that of an empty tile, beyond the last photo.
    if (tapped_)
        tapped_(path.row);
}
