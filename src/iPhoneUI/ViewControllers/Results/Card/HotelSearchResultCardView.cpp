/*
 * Shows one hotel as a card and computes the height such a card needs. Configuring builds the
 * content and sets texts, colours and visibility; positions and the photo wait for layoutSubviews,
 * where the width is known. Height and layout go through the same HotelCardContent and
 * HotelCardLayout, so they agree as long as they get the same hotel, nights, favourite state and
 * width. A card can be configured repeatedly, so each pass also resets what the previous hotel
 * left behind.
 */
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultCardView.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/Properties/RZNoCreditCardNeededView.h"
#include "UI/DesignSystem/Properties/RZSaleTagView.h"
#include "UI/DesignSystem/Properties/RZSoldoutView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Overlays/RZDistanceOverlayView.h"
#include "iPhoneUI/ViewControllers/Results/Card/PropertyTexts.h"

// Creates no card. The width is the card's own, without the margins of the row around it.
double HotelSearchResultCardView::cardHeightForWidth(double width, const Hotel &hotel, int numberOfNights,
                                                     bool isFavorite)
{
    return HotelCardLayout(HotelCardContent(hotel, numberOfNights, isFavorite), width).height;
}

HotelSearchResultCardView::HotelSearchResultCardView()
    : distanceView_(std::make_shared<RZDistanceOverlayView>()),
      favoriteCorner_(std::make_shared<UIImageView>(UIImage::named("heart_triangle_corner").flippedForRightToLeft())),
      noCCRequiredView_(std::make_shared<RZNoCreditCardNeededView>()), salesTagView_(std::make_shared<RZSaleTagView>())
{
    layer()->setBorderWidth(0.5);
    layer()->setBorderColor(QColor(207, 207, 206));
    // An image with an empty URL, so that showPhoto can use photo() before a picture has been set.
    photo_->setPhoto(std::make_shared<URLImage>(QUrl()));
    photo_->setFill(true);
    photo_->setCornerRadius(0);
    photo_->setBackgroundColor(resvanaGrayColor05());
    photo_->setHidesActivityIndicator(true);
    // Being inside the photo, the overlay is positioned in the photo's coordinates.
    photo_->addSubview(distanceView_);
    favoriteCorner_->setIsAccessibilityElement(true);
    setAccessibilityText(*favoriteCorner_, "swipe_favourite");
    // Subview order is the screen reader order.
    for (auto &label : labels_) {
        label = std::make_shared<RZInsetLabel>();
        addSubview(label);
    }
    for (const std::shared_ptr<UIView> &part :
         std::vector<std::shared_ptr<UIView>>{noCCRequiredView_, salesTagView_, photo_, favoriteCorner_})
        addSubview(part);
}

// The hotel must not be null, as it is dereferenced at once. The card shares ownership of it,
// because the photo is looked up later, during layout.
void HotelSearchResultCardView::configureWithHotel(const std::shared_ptr<Hotel> &hotel, int numberOfNights,
                                                   bool isFavorite, bool isDistanceViewVisible)
{
    hotel_ = hotel;
    content_.emplace(*hotel, numberOfNights, isFavorite);
    // Called here and not in cardHeightForWidth, so measuring a row doesn't reach it.
    trackReviewStringWithHotel(*hotel);

    for (size_t text = 0; text < hotelCardTextCount; ++text)
        showText(HotelCardText(text));
    // Makes the next layout set the new hotel's picture even if the frame has the same size.
    isPhotoShown_ = false;
    showDistance(isDistanceViewVisible && !hotel->soldout);
    showSoldout();
    favoriteCorner_->setHidden(!isFavorite);
    noCCRequiredView_->setHidden(content_->creditCardRule == CreditCardRule::Needed);
    noCCRequiredView_->setExtended(content_->creditCardRule == CreditCardRule::NeverNeeded);
    salesTagView_->setHidden(content_->salePercents == 0);
    salesTagView_->setSalePercents(content_->salePercents);
    // Sets the background again, which depends on whether this hotel has been seen.
    setHighlighted(false);
    setNeedsLayout();
}

void HotelSearchResultCardView::showText(HotelCardText text)
{
    constexpr double badgeRadius = 3;
    const HotelCardContent::Text &content = (*content_)[text];
    RZInsetLabel &label = *labels_[size_t(text)];
    label.setHidden(content.string.isEmpty());
    label.setNumberOfLines(content.numberOfLines);
    label.setTextInsets(content.insets);
    label.setAttributedText(content.string);
    label.setBackgroundColor(content.background);
    // The deal label joins the photo's square edge, so its corners aren't rounded.
    label.layer()->setCornerRadius(text == HotelCardText::Deal ? 0 : badgeRadius);
}

// Layout can run many times for one hotel. The URL is set again only after a new configuration or
// when the photo's size changes.
void HotelSearchResultCardView::showPhoto(const QRectF &frame)
{
    place(*photo_, frame);
    URLImage &photo = *photo_->photo();
    if (isPhotoShown_ && photo.filledSize() == frame.size())
        return;
    isPhotoShown_ = true;
    photo.setUrl(mainPicture90URL(*hotel_).URL);
    photo.setFilledSize(frame.size());
    if (!photo.isLoaded())
        photo_->loadImage();
}

void HotelSearchResultCardView::showDistance(bool isVisible)
{
    distanceView_->setHidden(!isVisible);
    if (isVisible)
        distanceView_->setDistance(distanceInResults(*hotel_));
}

// The overlay is created for the first sold-out hotel on this card, then kept and hidden for the
// others. Both views are created together, so checking the tint view covers the two of them.
void HotelSearchResultCardView::showSoldout()
{
    constexpr double tilt = -6;
    if (hotel_->soldout && !soldoutTintView_) {
        soldoutTintView_ = std::make_shared<UIView>();
        soldoutTintView_->setBackgroundColor(QColor(255, 255, 255, 153));
        soldoutView_ = std::make_shared<RZSoldoutView>();
        soldoutView_->setTransform(QTransform().rotate(tilt));
        soldoutView_->setBackgroundColor(QColor(255, 255, 255, 230)); // it covers other texts
        soldoutTintView_->addSubview(soldoutView_);
        addSubview(soldoutTintView_);
    }
    // No sold-out hotel has been shown yet, so there is nothing to update.
    if (!soldoutTintView_)
        return;
    soldoutTintView_->setHidden(!hotel_->soldout);
    soldoutView_->setLastReservationText(hotel_->lastReservationText);
}

void HotelSearchResultCardView::setIsFavorite(bool isFavorite)
{
    // Nothing to update before the first configuration, which brings its own favourite state.
    if (!content_)
        return;
    content_->isFavorite = isFavorite;
    favoriteCorner_->setHidden(!isFavorite);
    // The corner moves the seen badge and narrows the name, so hiding or showing it isn't enough.
    setNeedsLayout();
}

// Highlighting wins over the seen colour. It also works before the first configuration, when the
// card counts as not seen.
void HotelSearchResultCardView::setHighlighted(bool highlighted)
{
    const bool isSeen = content_ && !(*content_)[HotelCardText::Seen].string.isEmpty();
    setBackgroundColor(highlighted ? resvanaNavyBlueColor05() : isSeen ? resvanaGrayColor04() : QColor(Qt::white));
}

// The layout counts from the leading edge, so its frames are converted here before use.
void HotelSearchResultCardView::place(UIView &view, const QRectF &frame)
{
    view.setFrame(inReadingDirection(frame));
}

void HotelSearchResultCardView::layoutSubviews()
{
    if (!content_)
        return;
    const HotelCardLayout places(*content_, bounds().width());
    for (size_t text = 0; text < hotelCardTextCount; ++text)
        place(*labels_[text], places[HotelCardText(text)]);
    showPhoto(places.photo);
    // Lies along the photo's bottom edge and needs no mirroring, because it spans the full width.
    // A photo 91 high puts it at 66.
    distanceView_->setFrame({0, places.photo.height() - HotelCardLayout::distanceHeight, places.photo.width(),
                             HotelCardLayout::distanceHeight});
    place(*favoriteCorner_, places.favoriteCorner);
    place(*noCCRequiredView_, places.noCreditCard);
    place(*salesTagView_, places.saleTag);
    if (soldoutTintView_) {
        soldoutTintView_->setFrame(bounds());
        // The view is rotated, and a rotated view's frame is only its bounding box, so size and
        // position are set through bounds and centre.
        soldoutView_->setBounds({QPointF(), soldoutView_->sizeThatFits({})});
        soldoutView_->setCenter(bounds().center());
    }
}
