/*
 * Shows a property like a search result, with a strip for the note below. The constructor builds
 * all the views once and arrange places them; afterwards only texts, images and hidden flags
 * change. Data enters through setHotel, which reloads the photo for a new object and then runs
 * showContent, which ends in showOffer. A change of the credit card rule for the shown property
 * leads to showContent again. As cells are reused, each pass sets every flag both ways, so nothing
 * stays from the former property.
 */
#include "iPhoneUI/ViewControllers/Wishlists/Cells/RZWishListHotelCell.h"

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Deals/DealDiscountView.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Icons/RZRatingIconView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/Properties/RZSoldoutView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"
#include "UI/Presentation/Overlays/RZDistanceOverlayView.h"
#include "iPhoneUI/ViewControllers/Wishlists/Cells/WishlistNoteView.h"

// Both styles share this identifier, so a dequeued cell can have the wrong style;
// cellToUseInTableView checks for that.
static const QString cellIdentifier = QStringLiteral("RZWishListHotelCellID");

// "No credit card needed" beside a crossed-out card.
static std::shared_ptr<UIView> makeNoCreditCardView()
{
    const auto icon =
        labelWithCustomFont(resvanaFontWithSize(14), QString(IconGlyph::cardCrossedOut), resvanaGreenColor());
    keepNaturalWidth(*icon);
    const auto forTonight = styledLabel("ios_no_cc_last_minute_01"_tag, resvanaBodyBold(), resvanaGreenColor(), 0);
    const auto noCard = styledLabel("ios_no_cc_last_minute_02"_tag, resvanaBody(), resvanaGreenColor(), 0);
    return rowOf({icon, columnOf({forTonight, noCard}, 2)}, 4, UIStackViewAlignment::Top);
}

RZWishListHotelCell::RZWishListHotelCell(Style style)
    : UITableViewCell(UITableViewCellStyle::Default, cellIdentifier), style_(style),
      photoView_(std::make_shared<URLImageView>()), distanceView_(std::make_shared<RZDistanceOverlayView>()),
      nameLabel_(styledLabel(resvanaHeader2(), resvanaNavyBlueColor())),
      typeLabel_(styledLabel(resvanaBodySmallerLight(), resvanaGrayColor())),
      priceLabel_(styledLabel(resvanaBoldParagraph(), resvanaOrangeColor())),
      discountLabel_(std::make_shared<UILabel>()), urgencyLabel_(styledLabel(resvanaBody(), resvanaRedColor(), 0)),
      reviewLabel_(std::make_shared<RZInsetLabel>()), ratingView_(std::make_shared<RZRatingIconView>()),
      lumaroImage_(std::make_shared<UIImageView>()),
      favIcon_(std::make_shared<UIImageView>(UIImage::named("heart_triangle_corner").flippedForRightToLeft())),
      dealView_(DealDiscountView::discountView()), noCreditCardView_(makeNoCreditCardView()),
      soldoutTintView_(std::make_shared<UIView>()), soldoutView_(std::make_shared<RZSoldoutView>()),
      noteView_(std::make_shared<WishlistNoteView>())
{
    photoView_->setFill(true);
    photoView_->setClipsToBounds(true);
    photoView_->setCornerRadius(5);
    reviewLabel_->setTextInsets({2, 8, 2, 8});
    reviewLabel_->setBackgroundColor(resvanaBrightBlueColor());
    reviewLabel_->setNumberOfLines(0);
    // White at 153 / 255 = 60 % opacity, so a sold-out property looks faded but stays readable.
    soldoutTintView_->setBackgroundColor(QColor(255, 255, 255, 153));
    // Lets touches through to the row beneath the tint.
    soldoutTintView_->setUserInteractionEnabled(false);
    // Tilts the sold-out sign 6 degrees counterclockwise.
    soldoutView_->setTransform(QTransform().rotate(-6));
    arrange();
    // The callback uses this cell, so the subscription is kept in the last member, which is
    // destroyed before the views.
    cardRuleChanges_ =
        NotificationCenter::observe(HotelDidChangeCreditCardRequiredNotification, [this](const Notification &change) {
            // There is no property before the first setHotel, and changes to properties other than
            // the shown one don't matter here.
            if (hotel_ && change.object == hotel_)
                showContent();
        });
}

// A reused cell still shows its former property until setHotel is called.
std::shared_ptr<RZWishListHotelCell> RZWishListHotelCell::cellToUseInTableView(UITableView &table, Style style)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<RZWishListHotelCell>(cellIdentifier);
    // The style is fixed at construction, so a dequeued cell of the other style is dropped and a
    // new one made.
    return cell && cell->style_ == style ? cell : std::make_shared<RZWishListHotelCell>(style);
}

void RZWishListHotelCell::arrange()
{
    constexpr double margin = 9, photoSize = 90;
    // A stack view gives no room to hidden views, so showContent and showOffer can drop a line
    // just by hiding it.
    const auto texts = columnOf({nameLabel_, ratingView_, typeLabel_, priceLabel_, discountLabel_, lumaroImage_,
                                 dealView_, urgencyLabel_, reviewLabel_, noCreditCardView_},
                                3, UIStackViewAlignment::Leading);
    const auto chevron = labelWithCustomFont(resvanaFontWithSize(13), forwardChevron(), resvanaGrayColor03());
    keepNaturalWidth(*chevron);
    const auto property = std::make_shared<UIView>();
    addConstrainedSubviews(*property, {photoView_, texts, chevron, favIcon_});
    addConstrainedSubviews(*photoView_, {distanceView_});
    // The note strip lies outside the property view, to which the tint is pinned, so a sold-out
    // property's note isn't faded.
    addFillingSubview(*contentView(), columnOf({property, noteView_}));
    // Added after the column, so that the tint lies above the property.
    addConstrainedSubviews(*contentView(), {soldoutTintView_});
    addConstrainedSubviews(*soldoutTintView_, {soldoutView_});
    // The bottoms of photo and texts are upper limits, so the taller of the two decides the height
    // of the property, which is at least 9 + 90 + 9 = 108. The texts start at 9 + 90 + 9 + 4 = 112
    // and end before the chevron.
    activate({
        photoView_->leading() == property->leading() + margin,
        photoView_->top() == property->top() + margin,
        photoView_->width() == photoSize,
        photoView_->height() == photoSize,
        photoView_->bottom() <= property->bottom() - margin,
        distanceView_->leading() == photoView_->leading(),
        distanceView_->trailing() == photoView_->trailing(),
        distanceView_->bottom() == photoView_->bottom(),
        texts->leading() == photoView_->trailing() + margin + 4,
        texts->trailing() <= chevron->leading() - margin,
        chevron->trailing() == property->trailing() - margin,
        chevron->centerY() == property->centerY(),
        texts->top() == property->top() + margin,
        texts->bottom() <= property->bottom() - margin,
        favIcon_->top() == property->top(),
        favIcon_->trailing() == property->trailing(),
        soldoutTintView_->leading() == property->leading(),
        soldoutTintView_->trailing() == property->trailing(),
        soldoutTintView_->top() == property->top(),
        soldoutTintView_->bottom() == property->bottom(),
        soldoutView_->centerX() == soldoutTintView_->centerX(),
        soldoutView_->centerY() == soldoutTintView_->centerY(),
    });
}

void RZWishListHotelCell::layoutSubviews()
{
    // Comes first, so that the content view has its new width when it is read below.
    UITableViewCell::layoutSubviews();
    // Leaves 20 points on each side of the centred sign: a width of 320 gives 280.
    soldoutView_->setPreferredLayoutWidth(contentView()->bounds().width() - 40);
}

// Needs a property, not null, since the methods it calls dereference it. The photo and distance
// are refreshed only for another object, but the content each time, so a property changed in place
// can be shown by passing it again.
void RZWishListHotelCell::setHotel(const std::shared_ptr<Hotel> &hotel)
{
    if (std::exchange(hotel_, hotel) != hotel)
        showPhoto();
    showContent();
}

void RZWishListHotelCell::showPhoto()
{
    photoView_->setPhoto(std::make_shared<URLImage>(thumbnailURL(*hotel_)));
    photoView_->loadImage();
    const auto &destination = Resvana::currentResvana()->destination();
    // The distance is shown only if the search has no destination, or one whose ID is 0.
    distanceView_->setHidden(destination && destination->ID() != 0);
    distanceView_->setDistance(distanceFromSearchLocation(*hotel_));
}

void RZWishListHotelCell::showContent()
{
    const Hotel &hotel = *hotel_;
    // The cast drops fractions: a class of 0.5 counts as no stars, 4.0 as four.
    const bool hasStars = int(hotel.hotel_class.valueAsFloat()) > 0;
    nameLabel_->setText(hotel.localizedName());
    ratingView_->setRating(hotel.hotel_class.valueAsFloat(), hotel.hotel_class.isEstimated());
    ratingView_->setPreferred(hotel.preferred);
    // A preferred property without stars keeps this view, as it also shows the preferred mark.
    ratingView_->setHidden(!hasStars && !hotel.preferred);
    typeLabel_->setText(hotel.type ? hotel.type->string() : QString());
    // The type takes the place of the stars, so it appears only without them, and only if there is
    // one.
    typeLabel_->setHidden(hasStars || typeLabel_->text().isEmpty());
    favIcon_->setHidden(!LovedHotels::current().hotelIsLoved(hotel));
    showOrHide(*reviewLabel_,
               hasEnoughReviews(hotel) ? AttributedString(ratedScoreOrJudgementString(hotel),
                                                          {.font = resvanaHeader2(), .color = Qt::white})
                                       : AttributedString());
    soldoutTintView_->setHidden(!hotel.soldout);
    soldoutView_->setLastReservationText(hotel.lastReservationText);
    showOffer();
}

// Fills the views that depend on the style. Most values are set even when their view is hidden;
// isOffer gates the visibility, so a list entry or a sold-out property shows none of them.
void RZWishListHotelCell::showOffer()
{
    const Hotel &hotel = *hotel_;
    const bool isOffer = style_ == Style::Offer && !hotel.soldout;
    const double price = minPriceAmount(hotel);
    // Turns the price red and reveals the urgency message, so the two go together.
    const bool isUrgent = hasUrgency(hotel) || hotel.checkinTodayUntilMinutes > 0;
    priceLabel_->setText(price > 0 ? formatPriceConverted(hotel.currencyCode, price) : QString());
    priceLabel_->setTextColor(isUrgent ? resvanaRedColor() : resvanaOrangeColor());
    // An amount of zero or less means that there is no price to show.
    priceLabel_->setHidden(!isOffer || price <= 0);
    // Discounts below 1 % aren't worth a line: a rate of 0.25 passes, 0.005 doesn't.
    const bool hasDiscount = (hotel.isLumaroDeal || hotel.isDeal()) && hotel.discountRate >= 0.01;
    showOrHide(*discountLabel_, isOffer && hasDiscount ? discountStringWithSize(hotel, 12) : AttributedString());
    lumaroImage_->setImage(isOffer && hotel.isLumaroDeal ? teaserIconForHotel(hotel, 15) : UIImage());
    // Reads the image back, so the view is also hidden if the property's icon turns out to be
    // null.
    lumaroImage_->setHidden(lumaroImage_->image().isNull());
    dealView_->setDealType(Deal::of(hotel).dealType);
    dealView_->setHidden(!isOffer || !hotel.isDeal());
    urgencyLabel_->setText(urgencyMessage(hotel));
    urgencyLabel_->setHidden(!isOffer || !isUrgent);
    // Shown only for an offer that can be reserved for tonight without a card.
    noCreditCardView_->setHidden(!isOffer || isCreditCardRequiredForTonight(hotel));
}
