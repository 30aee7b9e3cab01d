/*
 * Fills one row layout from two sources: a property that was viewed, or a completed reservation.
 * Both paths start with showHotel(), which sets what depends on the property alone and hides the
 * rest, and then reveal what applies to the stay. The price, the text in its place and the
 * activity indicator share the end of the bottom line, and each path shows at most one of them.
 * Because cells are reused, whatever a path reveals must also be hidden again in showHotel().
 */
#include "iPhoneUI/ViewControllers/Recents/Hub/Cells/RecentHotelCell.h"

#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Recents/ReservationGroups.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Icons/RZRatingIconView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"
#include "UI/Presentation/Arrangement/LayoutDirectionChanges.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/Cells/RecentsTexts.h"

static const QString hotelCellIdentifier = QStringLiteral("HotelCellID");

RecentHotelCell::RecentHotelCell()
    : UITableViewCell(UITableViewCellStyle::Default, hotelCellIdentifier),
      thumbnailView_(std::make_shared<URLImageView>()), ratingView_(std::make_shared<RZRatingIconView>()),
      lumaroImageView_(std::make_shared<UIImageView>()),
      activityIndicatorView_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray)),
      titleLabel_(styledLabel(resvanaHeader2(), resvanaNavyBlueColor(), 0)),
      favoriteStatusIndicator_(labelWithCustomFont(resvanaFontWithSize(16), "ricon-heart", resvanaRedColor())),
      addressLabel_(styledLabel(resvanaBody(), resvanaGrayColor01())),
      descriptionLabel_(styledLabel(resvanaBodySmallerLight(), resvanaGrayColor(), 2)),
      stayPeriodLabel_(styledLabel(resvanaBodySmallerLight(), resvanaGrayColor01(), 2)),
      priceLabel_(styledLabel(resvanaBoldParagraph(), resvanaGreenColor())),
      availabilityInfoLabel_(styledLabel(resvanaBodyMedium(), resvanaNavyBlueColor()))
{
    setAutomaticLayoutDirectionChangeEnabled(*this, true);
    thumbnailView_->setFill(true);
    thumbnailView_->setClipsToBounds(true);
    thumbnailView_->setCornerRadius(5);
    arrange();
}

// A reused cell still has the content of its former row, so one of the show methods must be called
// before it is displayed.
std::shared_ptr<RecentHotelCell> RecentHotelCell::cellForTableView(UITableView &table)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<RecentHotelCell>(hotelCellIdentifier);
    return cell ? cell : std::make_shared<RecentHotelCell>();
}

void RecentHotelCell::arrange()
{
    using enum UIStackViewAlignment;
    constexpr double margin = 12, photoSize = 72;
    // These keep their full width, so when a line gets too narrow it is the title, the address or
    // the dates that give way.
    for (UIView *view :
         std::initializer_list<UIView *>{favoriteStatusIndicator_.get(), ratingView_.get(), lumaroImageView_.get(),
                                         priceLabel_.get(), availabilityInfoLabel_.get(), activityIndicatorView_.get()})
        keepNaturalWidth(*view);
    const auto texts =
        columnOf({rowOf({titleLabel_, favoriteStatusIndicator_}, 6, Top),
                  rowOf({ratingView_, addressLabel_, lumaroImageView_}, 6, Center), descriptionLabel_,
                  rowOf({stayPeriodLabel_, priceLabel_, availabilityInfoLabel_, activityIndicatorView_}, 8, Bottom)},
                 4);
    addFillingSubview(*contentView(), rowOf({thumbnailView_, texts}, margin, Top), {margin, margin, margin, margin});
    // With a margin of 12 above and below, the photo makes the row at least 96 high; longer texts
    // make it higher.
    activate({thumbnailView_->width() == photoSize, thumbnailView_->height() == photoSize});
}

// A known price wins even while another is loading. Without a price the row shows either the
// activity indicator or the text that none is available.
void RecentHotelCell::showViewedHotel(const Hotel &hotel, std::optional<double> price, bool isLoadingPrice)
{
    // Has to come first, since it hides the heart, the price and the other views that the lines
    // below may show.
    showHotel(hotel);
    favoriteStatusIndicator_->setHidden(!LovedHotels::current().hotelIsLoved(hotel));
    const Resvana &stay = *Resvana::currentResvana();
    // When no dates are chosen, the line tells when the property was last viewed.
    stayPeriodLabel_->setText(stay.checkin().isValid()
                                  ? stayPeriodText(stay.checkin(), stay.numberOfNights())
                                  : translatedStringForTag("viewed_on", weekdayDateText(hotel.lastViewed)));
    if (price) {
        showPrice(hotel, *price);
    } else if (isLoadingPrice) {
        activityIndicatorView_->setHidden(false);
        activityIndicatorView_->startAnimating();
    } else {
        showInPlaceOfPrice(translatedStringForTag("not_available"), resvanaNavyBlueColor());
    }
}

void RecentHotelCell::showReservation(const RZCompletedResvana &resvana)
{
    const Hotel &hotel = *resvana.hotel;
    showHotel(hotel);
    if (resvana.hasLumaroDeal()) {
        lumaroImageView_->setImage(teaserIconForHotel(hotel, 15));
        lumaroImageView_->setHidden(false);
    }
    stayPeriodLabel_->setText(resvana.checkin.isValid() && resvana.checkout.isValid()
                                  ? stayPeriodText(resvana.checkin, resvana.numberOfNights())
                                  : translatedStringForTag("booked_on", weekdayDateText(hotel.lastBooked)));
    // A reservation that was cancelled or not used shows the original price of its rooms, if there
    // is one. With an original price of 120 the row shows 120 and not the word for cancelled; with
    // 0 it shows that word in red. An active reservation without a price is shown as not
    // available.
    const bool isCalledOff = resvana.cancelled || resvana.noShow;
    if (const double amount = isCalledOff ? originalRoomsPrice(resvana) : totalPrice(resvana); amount > 0)
        showPrice(hotel, amount);
    else if (isCalledOff)
        showInPlaceOfPrice(translatedStringForTag("cancelled"), resvanaRedColor());
    else
        showInPlaceOfPrice(translatedStringForTag("not_available"), resvanaNavyBlueColor());
}

// Hides everything that depends on the stay.
void RecentHotelCell::showHotel(const Hotel &hotel)
{
    setAccessoryType(recentsAccessoryType());
    titleLabel_->setText(hotel.localizedName());
    addressLabel_->setText(city(hotel)->string());
    showOrHide(*descriptionLabel_, hotel.info);
    ratingView_->setRating(hotel.hotel_class.valueAsFloat(), hotel.hotel_class.isEstimated());
    ratingView_->setPreferred(hotel.preferred);
    // A preferred property keeps this view even with a class of 0, because the view shows that
    // mark too.
    ratingView_->setHidden(hotel.hotel_class.valueAsFloat() == 0 && !hotel.preferred);
    showPhoto(thumbnailURL(hotel));

    // Clears what a former row left behind, such as an indicator that is still turning or a heart.
    activityIndicatorView_->stopAnimating();
    activityIndicatorView_->setHidden(true);
    favoriteStatusIndicator_->setHidden(true);
    lumaroImageView_->setHidden(true);
    priceLabel_->setHidden(true);
    availabilityInfoLabel_->setHidden(true);
}

void RecentHotelCell::showPhoto(const QUrl &url)
{
    const ApplicationServices &application = ApplicationServices::shared();
    const bool loadsOnTap = application.modestMode() && application.shouldTapToDownloadImage();
    // Set before the early return below, so a change of the image settings reaches a row that
    // keeps its photo.
    thumbnailView_->setBackgroundColor(loadsOnTap ? QColor(Qt::white) : resvanaNavyBlueColor05());
    // The same photo isn't requested again when the row is refilled, which would otherwise restart
    // its loading.
    if (thumbnailView_->photo() && thumbnailView_->photo()->url() == url)
        return;
    thumbnailView_->setPhoto(std::make_shared<URLImage>(url));
    // Offline, a placeholder stands in for the photo and no activity indicator is shown.
    thumbnailView_->setDefaultImage(application.online() ? UIImage() : UIImage::named("placeholderroomsnew1"));
    thumbnailView_->setHidesActivityIndicator(!application.online());
    thumbnailView_->loadImage();
}

void RecentHotelCell::showPrice(const Hotel &hotel, double amount)
{
    priceLabel_->setText(formatPriceConverted(hotel.currencyCode, amount));
    // An amount of 0 or less leaves the label hidden, so no row shows a price of zero.
    priceLabel_->setHidden(amount <= 0);
}

void RecentHotelCell::showInPlaceOfPrice(const QString &text, const QColor &color)
{
    availabilityInfoLabel_->setText(text);
    // The color is set with each text, because a reused label may still be red from a cancelled
    // reservation.
    availabilityInfoLabel_->setTextColor(color);
    availabilityInfoLabel_->setHidden(false);
}
