/*
 * Runs the quick view's photo strip: it is the data source and delegate of a collection view laid
 * out by the flow layout. It starts with one thumbnail, asks the photo cache for the hotel's
 * pictures and then swaps the whole list. Each loaded cell reports its size, from which the layout
 * learns the orientation. Scrubbing during the press and scrolling afterwards are measured
 * separately and reported when the view disappears.
 */
#include "iPhoneUI/ViewControllers/QuickView/Photos/RZQuickGalleryViewController.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Photos/RZHotelDescriptionPhotosCache.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "iPhoneUI/ViewControllers/QuickView/Photos/RZQuickGalleryCollectionViewCell.h"
#include "iPhoneUI/ViewControllers/QuickView/Photos/RZQuickGalleryCollectionViewFlowLayout.h"

static const QString photoCellIdentifier = QStringLiteral("kRZQuickGalleryCellIdentifier");

// Sideways collections aren't mirrored, so the strip is flipped, and each photo is flipped back.
static QTransform mirroring(const UIView &view)
{
    return QTransform::fromScale(view.isRightToLeft() ? -1 : 1, 1);
}

RZQuickGalleryViewController::RZQuickGalleryViewController(std::shared_ptr<Hotel> hotel)
    : hotel_(std::move(hotel)), flowLayout_(std::make_shared<RZQuickGalleryCollectionViewFlowLayout>()),
      galleryCollectionView_(std::make_shared<UICollectionView>(QRectF(), flowLayout_))
{
}

void RZQuickGalleryViewController::viewDidLoad()
{
    UICollectionView &strip = *galleryCollectionView_;
    strip.setFrame(view()->bounds());
    strip.setAutoresizingMask(FlexibleSize);
    strip.setTransform(mirroring(strip));
    strip.setBackgroundColor(Qt::white);
    strip.registerClassForCellWithReuseIdentifier<RZQuickGalleryCollectionViewCell>(photoCellIdentifier);
    strip.setDataSource(this);
    strip.setDelegate(this);
    view()->addSubview(galleryCollectionView_);
    // The thumbnail is set before the request, so it can't replace the full list, however soon the
    // answer comes.
    if (!hotel_->picture60URLs.empty())
        setImagePhotoURLs({hotel_->picture60URLs.front()});
    callForPhotos();
}

void RZQuickGalleryViewController::callForPhotos()
{
    const auto didLoad = [this](const DescriptionPhotosByHotel &photos, const Error &, bool) {
        // Only an entry for this hotel counts. Without one the thumbnail stays.
        const auto found = photos.find(hotel_->hotel_id);
        if (found == photos.end())
            return;
        // This has to come first, since the next line reads the list from the hotel and not from
        // the answer.
        appendPhotos(*hotel_, found->second);
        setImagePhotoURLs(hotel_->pictureFullURLs);
    };
    RZHotelDescriptionPhotosCache::sharedInstance().descriptionForHotelId(hotel_->hotel_id, guarded(this, didLoad));
}

void RZQuickGalleryViewController::setImagePhotoURLs(std::vector<PhotoURL> photos)
{
    // The list and the layout's count change together before the reload, so that the collection
    // view never asks about rows that one of them lacks.
    imagePhotoURLs_ = std::move(photos);
    flowLayout_->prepareForFullReload(imagePhotoURLs_.size());
    galleryCollectionView_->reloadData();
}

std::shared_ptr<UICollectionViewCell>
RZQuickGalleryViewController::collectionViewCellForItemAtIndexPath(UICollectionView &strip, const IndexPath &path)
{
    const auto row = size_t(path.row);
    auto cell =
        strip.dequeueReusableCellWithReuseIdentifier<RZQuickGalleryCollectionViewCell>(photoCellIdentifier, path);
    // The strip's own flip and this one cancel out (-1 * -1 = 1), so the photos run from right to
    // left but aren't mirror images.
    cell->contentView()->setTransform(mirroring(strip));
    // A square photo counts as portrait and keeps one slot.
    cell->setImageURL(imagePhotoURLs_[row].URL, guarded(this, [this, row](const QSizeF &size) {
                          flowLayout_->updateLayoutForRow(row, size.width() > size.height());
                      }));
    return cell;
}

void RZQuickGalleryViewController::collectionViewDidEndDisplayingCell(UICollectionView &, UICollectionViewCell &cell,
                                                                      const IndexPath &)
{
    // The cast holds because this is the only cell class registered with the strip.
    static_cast<RZQuickGalleryCollectionViewCell &>(cell).endDisplay();
}

double RZQuickGalleryViewController::scrollRange() const
{
    return std::max(0.0, galleryCollectionView_->contentSize().width() - galleryCollectionView_->bounds().width());
}

// The furthest point reached so far stands for the first photo, and the leading edge for the last.
// With a range of 600 and a furthest point of 300, a finger at 75 gives a share of 1 - 75 / 300 =
// 0.75 and an offset of 450. Moving out beyond 300 shifts the reference, and the strip returns to
// its start.
void RZQuickGalleryViewController::scrolledToPoint(const QPointF &point, const QPointF &initialGestureLocation)
{
    const auto fromLeadingEdge = [this](const QPointF &at) {
        return view()->isRightToLeft() ? view()->bounds().width() - at.x() : at.x();
    };
    const double finger = fromLeadingEdge(point);
    furthestFinger_ = std::max({furthestFinger_, finger, fromLeadingEdge(initialGestureLocation)});
    // A finger past the leading edge has a negative position, which would give a share above 1.
    // The check avoids dividing by zero.
    const double share = furthestFinger_ > 0 ? std::min(1 - finger / furthestFinger_, 1.0) : 0;
    furthestScrubbed_ = std::max(furthestScrubbed_, share * scrollRange());
    // The offset needs no mirroring for right-to-left, because the strip itself is flipped.
    galleryCollectionView_->setContentOffset({share * scrollRange(), 0});
}

void RZQuickGalleryViewController::scrollViewDidEndDecelerating(UIScrollView &strip)
{
    furthestScrolled_ = std::max(furthestScrolled_, strip.contentOffset().x());
}

void RZQuickGalleryViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    // The lower bound of 1 avoids dividing by zero when all photos fit.
    const auto report = [range = std::max(scrollRange(), 1.0)](const QString &event, double offset) {
        // Rounded up, so any movement counts as at least one fifth: 450 of 600 gives 3.75 and is
        // sent as 4.
        const int fifths = offset <= range ? int(std::ceil(5 * offset / range)) : 0;
        GoogleAnalyticsHelper::trackEvent(event, "Quick View", QString::number(fifths));
    };
    report("scrolled pictures menu down", furthestScrubbed_);
    report("scrolled pictures menu up", furthestScrolled_);
}
