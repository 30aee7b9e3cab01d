/*
 * Shows the hotel's name and place at the top left, the room's name at the bottom left and a
 * square photo on the right. The constraints let either the texts or the photo decide the row's
 * height. show() replaces the texts and then picks the photo's loading state by whether the device
 * is online and the image is already loaded.
 */
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyHotelAndRoomCell.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Support/ApplicationServices.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"

// Also sets the least height of the row: 8 + 88 + 8 = 104.
static constexpr double photoSide = 88;

RZBookInstantlyHotelAndRoomCell::RZBookInstantlyHotelAndRoomCell()
    : hotelNameLabel_(styledLabel(resvanaTitle(), resvanaNavyBlueColor(), 0)),
      cityNameLabel_(styledLabel(resvanaBodySmall(), resvanaGrayColor(), 0)),
      roomNameLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0)),
      imageView_(std::make_shared<URLImageView>())
{
    imageView_->setFill(true);
    imageView_->setClipsToBounds(true);
    imageView_->setPlaceholderImage(UIImage::named("placeholderroomsnew1"));
    imageView_->setBackgroundColor(resvanaNavyBlueColor03());

    UIView &content = *contentView();
    const auto property = columnOf({hotelNameLabel_, cityNameLabel_}, 4);
    addConstrainedSubviews(content, {property, roomNameLabel_, imageView_});
    // The inequalities let the taller side win. Texts of 60 and 40 need 8 + 60 + 8 + 40 + 8 = 124,
    // and the photo then ends above the bottom margin. Texts of 20 and 20 need only 64, so the
    // photo keeps the row at 104 or more and the gap between the texts grows.
    activate({
        imageView_->width() == photoSide,
        imageView_->height() == photoSide,
        imageView_->top() == content.top() + 8,
        imageView_->bottom() <= content.bottom() - 8,
        imageView_->trailing() == content.trailing() - margin,
        property->top() == content.top() + 8,
        property->leading() == content.leading() + margin,
        property->trailing() == imageView_->leading() - 8,
        roomNameLabel_->top() >= property->bottom() + 8,
        roomNameLabel_->bottom() == content.bottom() - 8,
        roomNameLabel_->leading() == property->leading(),
        roomNameLabel_->trailing() == property->trailing(),
    });
}

void RZBookInstantlyHotelAndRoomCell::show(const Hotel &hotel, const RZRoomBlock &room)
{
    hotelNameLabel_->setText(hotel.localizedName());
    // Empty parts are skipped, so a missing city or country leaves no stray separator.
    cityNameLabel_->setText(joinedNonEmpty({hotel.cityName, hotel.localizedCountryName}, listSeparator()));
    roomNameLabel_->setText(room.name);
    showPhoto(hotel);
}

void RZBookInstantlyHotelAndRoomCell::showPhoto(const Hotel &hotel)
{
    imageView_->setPhoto(std::make_shared<URLImage>(mainPicture150URL(hotel).URL));
    // Asked after setPhoto, because isLoaded() has to refer to the new photo.
    const bool isUnavailable = !ApplicationServices::shared().online() && !imageView_->isLoaded();
    // Offline and not loaded, the placeholder appears without a spinner. Otherwise the default
    // image is cleared and the spinner allowed, which also undoes the offline state of an earlier
    // show().
    imageView_->setDefaultImage(isUnavailable ? UIImage::named("placeholderroomsnew1") : UIImage());
    imageView_->setHidesActivityIndicator(isUnavailable);
    imageView_->loadImage();
}
