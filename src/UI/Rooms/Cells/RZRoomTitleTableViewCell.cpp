/*
 * Shows a room's name and occupancy in a band at the bottom of the cell, with a strip of photos
 * filling the space behind it. Setting the photos switches both between two looks: white on a dark
 * translucent band, or dark text on a transparent one. Swiping fades the band out, and taps go to
 * an optional handler.
 */
#include "UI/Rooms/Cells/RZRoomTitleTableViewCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Rooms/Labels/RZOccupancyWithChildrenView.h"

RZRoomTitleTableViewCell::RZRoomTitleTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), roomTitleLabel_(std::make_shared<UILabel>()),
      occupancyView_(std::make_shared<RZOccupancyWithChildrenView>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    roomTitleLabel_->setNumberOfLines(0);
    photoStrip_->setScalePhotosToFill(true);
    photoStrip_->setAllowsZooming(false);
    // The band lies over the strip, so it must let swipes and taps through to the photos.
    band_->setUserInteractionEnabled(false);

    UIView &content = *contentView();
    addFillingSubview(content, photoStrip_);
    addFillingSubview(*band_, columnOf({roomTitleLabel_, occupancyView_}, 7, UIStackViewAlignment::Leading),
                      {10, 16, 10, 16});
    addConstrainedSubviews(content, {band_});
    // The band's top is only a lower limit: the cell can be taller than the band but not shorter.
    activate({band_->leading() == content.leading(), band_->trailing() == content.trailing(),
              band_->bottom() == content.bottom(), band_->top() >= content.top()});
    // Starts in the look without photos, so fonts and colours are set even if the caller never
    // passes any.
    setPhotoURLs({});
}

void RZRoomTitleTableViewCell::setOccupancy(int adults, int children, bool isDeal)
{
    occupancyView_->setOccupancy(adults, children, isDeal);
}

void RZRoomTitleTableViewCell::setPhotoURLs(const std::vector<PhotoURL> &photos)
{
    const bool hasPhotos = !photos.empty();
    if (hasPhotos)
        photoStrip_->setDelegate(this);
    photoStrip_->setPhotoURLs(photos);
    photoStrip_->setHidden(!hasPhotos);
    band_->setBackgroundColor(hasPhotos ? QColor::fromRgbF(0, 0, 0, 0.7f) : Qt::transparent);
    roomTitleLabel_->setFont(hasPhotos ? resvanaSystemSeventeen() : resvanaTitleBold());
    roomTitleLabel_->setTextColor(hasPhotos ? Qt::white : resvanaNavyBlueColor());
    occupancyView_->setIsWhite(hasPhotos);
    occupancyView_->setFontSize(hasPhotos ? 16 : 18);
}

void RZRoomTitleTableViewCell::didSwipeToPhotoAtIndex(int)
{
    // Once the band is invisible, further swipes start no new animation.
    if (band_->alpha() > 0)
        UIView::animate(0.3, [this] { band_->setAlpha(0); });
}

void RZRoomTitleTableViewCell::didTapPhotoAtIndex(int index)
{
    if (photoTapped_)
        photoTapped_(index);
}
