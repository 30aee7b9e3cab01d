/*
 * Shows an address and the nearest station beside a map picture that can come from two sources.
 * configureWithHotel() sets the texts each time, but starts work on the map only when the
 * coordinate changes. A cached picture is then looked up in the background while a new snapshot is
 * made. The cached one is used only if no picture is shown yet; the snapshot replaces whatever is
 * there and is written back to the cache.
 */
#include "UI/PropertyPage/Location/RZHotelLocationCell.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Support/Storage/URLCache.h"
#include "Core/Surroundings/RZHotelTransportPoint.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/MapView/MKMapSnapshotter.h"
#include "Platform/Storage/ImageDecoding.h"
#include "Platform/Storage/ImageEncoding.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/PageLayout.h"

static constexpr QSizeF locationMapSize(112, 72);

// Encodes and stores in the background, to keep both off the main thread. If encoding yields
// nothing, the earlier cache entry stays.
static void cacheMapImage(const QImage &image, const QUrl &cacheURL)
{
    DispatchQueue::background().async([=] {
        constexpr int quality = 60;
        if (const QByteArray jpeg = jpegData(image, quality); !jpeg.isEmpty())
            URLCache::sharedCache().storeData(jpeg, cacheURL);
    });
}

RZHotelLocationCell::RZHotelLocationCell()
    : addressLabel_(styledLabel(resvanaBodyMedium(), resvanaNavyBlueColor(), 0)),
      nearestTransportPointLabel_(styledLabel(resvanaBodySmallerLight(), resvanaGrayColor(), 0)),
      stationIcon_(labelWithCustomFont(resvanaFontWithSize(14), {}, resvanaGrayColor())),
      pinLabel_(labelWithCustomFont(resvanaFontWithSize(26), IconGlyph::mapPin, resvanaNavyBlueColor())),
      mapImageView_(std::make_shared<UIImageView>())
{
    mapImageView_->setBackgroundColor(resvanaGrayColor05());
    mapImageView_->layer()->setCornerRadius(6);
    mapImageView_->setClipsToBounds(true);
    // Without a map the pin would stand on an empty grey box, so it stays invisible until
    // setMapImage() gets a picture.
    pinLabel_->setAlpha(0);
    arrange();
}

void RZHotelLocationCell::arrange()
{
    // Keeps a long station text from squeezing the icon; the text wraps instead.
    keepNaturalWidth(*stationIcon_);
    stationLine_ = rowOf({stationIcon_, nearestTransportPointLabel_}, 5, UIStackViewAlignment::Top);
    const auto texts = columnOf({addressLabel_, stationLine_}, 5);
    addFillingSubview(*contentView(), rowOf({texts, mapImageView_}, 12, UIStackViewAlignment::Center),
                      {12, pageMargin, 12, pageMargin});
    addConstrainedSubviews(*mapImageView_, {pinLabel_});
    // The snapshot is centred on the property, so the pin's lower edge is placed near the middle
    // of the picture.
    activate({
        mapImageView_->width() == locationMapSize.width(),
        mapImageView_->height() == locationMapSize.height(),
        pinLabel_->centerX() == mapImageView_->centerX(),
        pinLabel_->bottom() == mapImageView_->centerY() + 3,
    });
}

void RZHotelLocationCell::configureWithHotel(const Hotel &hotel)
{
    addressLabel_->setText(localizedFullAddress(hotel));
    showStation(hotel.transportPointNearest.get());
    // The new coordinate is stored before loading, so configuring the cell again for the same
    // place doesn't start a second snapshot. The first call finds no coordinate and loads.
    if (std::exchange(snapshottedCoordinate_, hotel.location) != hotel.location)
        loadMapImage(hotel);
}

void RZHotelLocationCell::showStation(const RZHotelTransportPoint *station)
{
    stationIcon_->setText(station ? station->iconString() : QString());
    nearestTransportPointLabel_->setText(station ? station->descriptionAndDistanceString() : QString());
    // Depends on the text just set: a null station, or one without a description, hides the icon
    // too.
    stationLine_->setHidden(nearestTransportPointLabel_->text().isEmpty());
}

void RZHotelLocationCell::loadMapImage(const Hotel &hotel)
{
    constexpr double span = 0.0045;
    // Serves only as the cache key, one for each property id; loadCachedImage() and
    // cacheMapImage() must be given the same one.
    const QUrl cacheURL(QString("map://hotel/%1.jpg").arg(hotel.hotel_id));
    loadCachedImage(cacheURL);
    const MKMapSnapshotOptions options{.mapRect = mapRectForRegion({hotel.location, {span, span}}),
                                       .size = locationMapSize};
    snapshotter_ =
        MKMapSnapshotter::start(options, [this, cacheURL](const MKMapSnapshot &snapshot, const Error &error) {
            if (error) {
                // Forgets the coordinate, so that the next configureWithHotel() tries again even
                // for the same place. A cached picture stays on show.
                snapshottedCoordinate_.reset();
                return EventLog::skrell("Could not load map snapshot", error);
            }
            setMapImage(snapshot.image);
            cacheMapImage(snapshot.image, cacheURL);
        });
}

void RZHotelLocationCell::loadCachedImage(const QUrl &cacheURL)
{
    // The check runs on the main thread when the decoded picture arrives, not when the lookup
    // starts: the snapshot may have come first, and an older picture must not cover it.
    const auto showUnlessReplaced = guarded(this, [this](const QImage &image) {
        if (mapImageView_->image().isNull())
            setMapImage(image);
    });
    DispatchQueue::background().async([=] {
        const QImage image = decodedImage(URLCache::sharedCache().cachedDataForURL(cacheURL));
        DispatchQueue::main().async([=] { showUnlessReplaced(image); });
    });
}

void RZHotelLocationCell::setMapImage(const UIImage &image)
{
    mapImageView_->setImage(image);
    pinLabel_->setAlpha(image.isNull() ? 0 : 1);
}
