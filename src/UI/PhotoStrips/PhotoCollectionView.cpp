/*
 * Feeds a list of photos to a collection view and lays a badge over it with the position of the
 * last visible photo. The view is data source and delegate of its own grid, whose cells are filled
 * from photoURLs_ on request. Scrolling and new photos both ask for a layout pass, and that pass
 * refreshes the badge.
 */
#include "UI/PhotoStrips/PhotoCollectionView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "UI/PhotoStrips/PhotoCollectionCell.h"
#include "UI/Presentation/Scrolling/RZCollectionViewFoursLayout.h"

static const QString collectionCategory = QStringLiteral("hotel_view_photo_cell_with_four_thumbnails");
static const QString collectionCellIdentifier = QStringLiteral("PhotoCollectionCell");

PhotoCollectionView::PhotoCollectionView(const QRectF &frame)
    : UIView(frame),
      collectionView_(std::make_shared<UICollectionView>(bounds(), std::make_shared<RZCollectionViewFoursLayout>()))
{
    collectionView_->setBackgroundColor(Qt::white);
    collectionView_->setShowsHorizontalScrollIndicator(false);
    collectionView_->setShowsVerticalScrollIndicator(false);
    collectionView_->registerClassForCellWithReuseIdentifier<PhotoCollectionCell>(collectionCellIdentifier);
    collectionView_->setDataSource(this);
    collectionView_->setDelegate(this);
    addSubview(collectionView_);
    addSubview(indexLabel_);
}

void PhotoCollectionView::setPhotoURLs(std::vector<PhotoURL> photos)
{
    photoURLs_ = std::move(photos);
    collectionView_->reloadData();
    setNeedsLayout();
}

void PhotoCollectionView::layoutSubviews()
{
    UIView::layoutSubviews();
    collectionView_->setFrame(bounds());
    QRectF badge({}, PhotoIndexBadge::defaultSize);
    // The badge ends 2 above the bottom right corner: in bounds of 300 x 150, its 110 x 30 cover x
    // 190 to 300 and y 118 to 148.
    badge.moveBottomRight(bounds().bottomRight() - QPointF(0, 2));
    indexLabel_->setFrame(badge);
    indexLabel_->setHidden(!showIndexes || photoURLs_.empty());
    updateIndex();
}

void PhotoCollectionView::updateIndex()
{
    // The grid has to finish its own layout first, or the visible items would be those from before
    // the scroll or reload.
    collectionView_->layoutIfNeeded();
    int last = 0;
    for (const IndexPath &path : collectionView_->indexPathsForVisibleItems())
        last = std::max(last, path.row);
    // Rows count from 0: with rows 2 to 6 of 10 visible, the badge gets 7 and 10.
    indexLabel_->showPosition(last + 1, std::ssize(photoURLs_));
}

std::shared_ptr<UICollectionViewCell> PhotoCollectionView::collectionViewCellForItemAtIndexPath(UICollectionView &grid,
                                                                                                const IndexPath &path)
{
    const auto cell = grid.dequeueReusableCellWithReuseIdentifier<PhotoCollectionCell>(collectionCellIdentifier, path);
    cell->setPhotoURL(photoURLs_[path.row]);
    cell->setAccessibilityLabel(translatedStringForTag("hotel_photo_position", path.row + 1, int(photoURLs_.size())));
    return cell;
}

void PhotoCollectionView::collectionViewDidSelectItemAtIndexPath(UICollectionView &grid, const IndexPath &path)
{
    GoogleAnalyticsHelper::trackEvent("user_tapped_photo", collectionCategory);
    // Without a cell for the path the tap is tracked but not reported, as there is no photo view
    // to hand over.
    const auto cell = std::dynamic_pointer_cast<PhotoCollectionCell>(grid.cellForItemAtIndexPath(path));
    if (delegate_ && cell)
        delegate_->didSelectHotelPhotoView(cell->photoView(), path.row);
}

void PhotoCollectionView::scrollViewDidScroll(UIScrollView &)
{
    setNeedsLayout();
    // The flag is never reset, not even by new photos, so the event is sent once for each view.
    if (!std::exchange(userScrolled_, true))
        GoogleAnalyticsHelper::trackEvent("user_scrolled", collectionCategory);
}
