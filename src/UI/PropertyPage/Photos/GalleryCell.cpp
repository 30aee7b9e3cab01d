#include "UI/PropertyPage/Photos/GalleryCell.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Scrolling/UICollectionView.h"
#include "Platform/Scrolling/UICollectionViewFlowLayout.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/PropertyPage/Photos/GalleryItemCell.h"
#include "UI/ViewUtilities/ScreenTraits.h"

static constexpr double tileSpacing = 2;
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
    galleryGridView_->setBackgroundColor(resvanaGrayColor05());
    galleryGridView_->setShowsHorizontalScrollIndicator(false);
    galleryGridView_->setScrollsToTop(false);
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

double GalleryCell::optimalItemHeight()
{
    if (iPhone6PlusScreenOrLarger())
        return 105;
    return iPhone6ScreenOrLarger() ? 95 : 80;
}

double GalleryCell::optimalHeight() const
{
    return style_ == Style::Mosaic ? 2 * optimalItemHeight() + tileSpacing : optimalItemHeight();
}

QSizeF GalleryCell::sizeOfTile(int index) const
{
    constexpr int groupSize = 5;
    constexpr double largeAspectRatio = 4.0 / 3;
    // A last square would stand alone in its column.
    const bool isUnpaired = index == imagePaths_.size() - 1 && index % groupSize % 2 == 1;
    if (style_ == Style::Mosaic && (index % groupSize == 0 || isUnpaired))
        return {std::round(optimalHeight() * largeAspectRatio), optimalHeight()};
    return {optimalItemHeight(), optimalItemHeight()};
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
    tile->configureWithPath(imagePaths_[path.row], sizeOfTile(path.row));
    tile->setChainLogo(path.row == 0 ? chainLogoURL_ : QUrl());
    tile->contentView()->setTransform(mirroring());
    tile->setAccessibilityLabel(translatedStringForTag("hotel_photo_position", path.row + 1, int(imagePaths_.size())));
    return tile;
}

void GalleryCell::collectionViewDidSelectItemAtIndexPath(UICollectionView &grid, const IndexPath &path)
{
    grid.deselectItemAtIndexPath(path, false);
    if (tapped_)
        tapped_(path.row);
}
