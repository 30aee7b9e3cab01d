/*
 * Shows one property as a card with a photo, texts, a price and, for some users, a loyalty bar at
 * the bottom. setHotel() is the entry point: it fills the views, sets the height and asks for
 * layout. layoutSubviews() then works out the frames from the bounds, the price text and the bar's
 * visibility. Taps on the card and on its close button go to the delegate.
 */
#include "UI/Maps/Cards/RZSRHotelCalloutView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/DesignSystem/Icons/RZRatingIconView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"
#include "UI/Maps/Pins/HotelPins.h"
#include "UI/ViewUtilities/FrameArithmetic.h"

namespace {

constexpr double plainCardHeight = 110;
// Leaves 5 points above and below an icon of the usual height.
constexpr double lumaroBarHeight = RZDotLumaroIcon::usualHeight + 10;
constexpr double cardCornerRadius = 4;

QString notAvailableText()
{
    // The wording depends on the country of the IP address, not on the language.
    return ApplicationServices::shared().ipCountryCode().isLegalAffected()
        ? translatedStringForTag("clear_urgency_not_available")
        : translatedStringForTag("ios_sr_not_available");
}

} // namespace

RZSRHotelCalloutView::RZSRHotelCalloutView()
    : backgroundView_(std::make_shared<UIView>()), lumaroContainer_(std::make_shared<UIView>()),
      lumaroIcon_(std::make_shared<UIImageView>()), hotelImageView_(std::make_shared<URLImageView>()),
      starRatingView_(std::make_shared<RZRatingIconView>()),
      hotelTitleLabel_(styledLabel(resvanaHeader2(), resvanaNavyBlueColor())),
      apartmentLabel_(styledLabel(resvanaBodySmallerLight(), resvanaGrayColor())),
      reviewRatingLabel_(styledLabel(resvanaBoldSmallerLight(), resvanaNavyBlueColor())),
      hotelDescriptionLabel_(styledLabel(resvanaBody(), resvanaGrayColor(), 2)),
      priceLabel_(styledLabel(resvanaBoldParagraph(), Qt::black)),
      notAvailableLabel_(styledLabel(resvanaBodySmallerLight(), resvanaRedColor(), 0)),
      chevron_(styledLabel(resvanaFontWithSize(18), resvanaGrayColor())),
      backgroundButton_(std::make_shared<UIButton>()),
      closeButton_(closeButton(resvanaFontWithSize(18), resvanaGrayColor()))
{
    // The order is the stacking order. The background button covers the content and takes taps
    // anywhere on the card, and the close button comes last so that it stays reachable above it.
    // The list's type is spelled out because the pointers have different types.
    for (const auto &view : std::initializer_list<std::shared_ptr<UIView>>{
             backgroundView_, hotelImageView_, hotelTitleLabel_, starRatingView_, apartmentLabel_, reviewRatingLabel_,
             hotelDescriptionLabel_, priceLabel_, notAvailableLabel_, chevron_, lumaroContainer_, lumaroIcon_,
             backgroundButton_, closeButton_}) {
        addSubview(view);
        // The card is read as one button.
        view->setIsAccessibilityElement(view == backgroundButton_ || view == closeButton_);
    }
    styleViews();
    connectButtons();
}

void RZSRHotelCalloutView::styleViews()
{
    backgroundView_->setBackgroundColor(Qt::white);
    CALayer &card = *backgroundView_->layer();
    card.setCornerRadius(cardCornerRadius);
    card.setShadowColor(Qt::black);
    card.setShadowOffset({0, 3});
    card.setShadowOpacity(0.6);
    card.setShadowRadius(3);

    // The bar's background extends above its clipped top, so that only the bottom corners are round.
    const auto barBackground = std::make_shared<UIView>(QRectF(0, -cardCornerRadius, 0, cardCornerRadius));
    // Grows with the container and keeps the extra 4 points at the top: a bar of height h gets a
    // background of h + 4.
    barBackground->setAutoresizingMask(FlexibleSize);
    barBackground->setBackgroundColor(QColor(0xFFF0CE));
    barBackground->layer()->setCornerRadius(cardCornerRadius);
    lumaroContainer_->addSubview(barBackground);
    lumaroContainer_->setClipsToBounds(true);

    hotelImageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    // An aspect fill can make the photo larger than its frame, so the excess is cut off.
    hotelImageView_->setClipsToBounds(true);
    // Long texts shrink to as little as 70% before they are cut.
    reviewRatingLabel_->setMinimumScaleFactor(0.7);
    notAvailableLabel_->setMinimumScaleFactor(0.7);
}

void RZSRHotelCalloutView::connectButtons()
{
    // The delegate is looked up at the time of the tap, so it may be set after construction or not
    // at all.
    backgroundButton_->onTap(guarded(this, [this] {
        if (delegate_)
            delegate_->calloutViewWasTapped(*this);
    }));
    closeButton_->onTap(guarded(this, [this] {
        if (delegate_)
            delegate_->calloutViewWasDismissed(*this);
    }));
}

// The property must not be null. The order matters: the steps below read hotel_, showTexts() puts
// the price into the accessibility label, and the height depends on whether showLumaroBar() has
// shown the bar.
void RZSRHotelCalloutView::setHotel(const std::shared_ptr<Hotel> &hotel)
{
    hotel_ = hotel;
    showPrice();
    showTexts();
    showLumaroBar();
    hotelImageView_->setPhoto(std::make_shared<URLImage>(thumbnailURL(*hotel)));
    hotelImageView_->loadImage();
    // The view is larger than the card by the margin at the top and at the bottom.
    setHeight(*this, possibleHeight() + 2 * margin);
    setHidden(false);
    setNeedsLayout();
}

// The height of the card without its margins: 110, plus the bar if it is shown. Call it after the
// bar's visibility has been set.
double RZSRHotelCalloutView::possibleHeight() const
{
    return plainCardHeight + (lumaroContainer_->isHidden() ? 0 : lumaroBarHeight);
}

void RZSRHotelCalloutView::showPrice()
{
    // An amount of zero or less counts as no price. Filling one label clears the other, because
    // the two overlap in the layout.
    const double amount = minPriceAmount(*hotel_);
    priceLabel_->setText(amount > 0 ? formatPriceConverted(hotel_->currencyCode, amount) : QString());
    notAvailableLabel_->setText(amount > 0 ? QString() : notAvailableText());
}

void RZSRHotelCalloutView::showTexts()
{
    const Hotel &hotel = *hotel_;
    // The type and the rating share one place, so the type appears only for a property with no
    // class that isn't preferred. The last condition also guards the dereference of the type
    // below.
    const bool showsType = hotel.hotel_class.valueAsFloat() == 0 && !hotel.preferred && hotel.type;
    hotelTitleLabel_->setText(hotel.localizedName());
    hotelDescriptionLabel_->setText(hotel.info);
    reviewRatingLabel_->setText(hasEnoughReviews(hotel) ? ratedScoreOrJudgementString(hotel) : QString());
    apartmentLabel_->setText(showsType ? hotel.type->string() : QString());
    starRatingView_->setRating(hotel.hotel_class.valueAsFloat(), hotel.hotel_class.isEstimated());
    starRatingView_->setPreferred(hotel.preferred);

    // The labels are hidden from accessibility, so the button speaks for them. It reads their
    // texts and therefore comes after they are set. Empty ones are left out.
    backgroundButton_->setAccessibilityLabel(
        joinedNonEmpty({hotel.localizedName(), starRatingView_->accessibilityLabel(), apartmentLabel_->text(),
                        reviewRatingLabel_->text(), priceLabel_->text(), notAvailableLabel_->text()},
                       listSeparator()));
}

void RZSRHotelCalloutView::showLumaroBar()
{
    const bool isShown = isLumaroOfferForUser(*hotel_);
    lumaroContainer_->setHidden(!isShown);
    // The icon is a sibling of the bar and not its child, so hiding the bar wouldn't hide it. An
    // empty image does.
    if (!isShown)
        lumaroIcon_->setImage({});
    else if (RZLumaroFreebiesHelper::freebiesAvailableForHotel(*hotel_))
        lumaroIcon_->setImage(teaserIconForHotel(*hotel_, RZDotLumaroIcon::usualHeight));
    else
        lumaroIcon_->setImage(RZDotLumaroIcon().image());
}

// Takes a frame for left to right and applies its left value from the leading edge.
void RZSRHotelCalloutView::place(UIView &view, const QRectF &leftToRightFrame) const
{
    view.setFrame(leftToRightFrame);
    setLeading(view, leftToRightFrame.left());
}

void RZSRHotelCalloutView::layoutSubviews()
{
    const double fullWidth = bounds().width();
    const QRectF card(margin, margin, fullWidth - 2 * margin, possibleHeight());
    const QRectF bar(card.left(), card.bottom() - lumaroBarHeight, card.width(), lumaroBarHeight);
    const QRectF photo(17, 43, 66, 66);
    const double textLeft = photo.right() + 8, textRight = fullWidth - 40;
    // Without a price, 104 points are reserved for the text that says so. Otherwise the price
    // takes the width it needs.
    const double priceWidth = priceLabel_->text().isEmpty() ? 104 : priceLabel_->intrinsicContentSize().width();
    // What is left beside the price after a gap of 4. In a view 360 wide without a price, the text
    // runs from 91 to 320, which leaves 320 - 104 - 4 - 91 = 121.
    const double detailWidth = textRight - priceWidth - 4 - textLeft;

    place(*backgroundView_, card);
    place(*backgroundButton_, card);
    place(*hotelTitleLabel_, {photo.left(), 14, fullWidth - 60, 24});
    place(*closeButton_, {fullWidth - 45, 4, 40, 44});
    place(*hotelImageView_, photo);
    place(*starRatingView_, {textLeft, 43, detailWidth, 15});
    place(*apartmentLabel_, {textLeft, 43, detailWidth, 15});
    place(*reviewRatingLabel_, {textLeft, 59, detailWidth, 16});
    place(*priceLabel_, {textRight - priceWidth, 42, priceWidth, 24});
    place(*notAvailableLabel_, {textRight - priceWidth, 40, priceWidth, 36});
    // Starts below the price, so it can use the full width of the text area.
    place(*hotelDescriptionLabel_, {textLeft, 76, textRight - textLeft, 36});
    // Centred on the whole card, bar included: 9 is half of its height.
    place(*chevron_, {fullWidth - 33, card.center().y() - 9, 18, 18});
    place(*lumaroContainer_, bar);
    // Takes the image's own size, so an empty image gives an empty frame. The inset of 5 matches
    // the room in the bar's height.
    place(*lumaroIcon_, {bar.topLeft() + QPointF(5, 5), lumaroIcon_->image().size()});
    chevron_->setText(forwardChevron());
}
