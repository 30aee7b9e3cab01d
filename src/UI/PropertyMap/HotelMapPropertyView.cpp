/*
 * Assembles a horizontal card from a photo, a column of texts and an optional score, all in the
 * constructor and from one hotel and one search. Static helpers return finished views, which the
 * constructor then arranges, and the class keeps no reference to the data. A change of hotel or
 * nights therefore needs a new card. Touches count toward an experiment goal before they continue
 * along the usual path.
 */
#include "UI/PropertyMap/HotelMapPropertyView.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Properties/RZHotelTitleHelper.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "UI/Reviews/Cards/RZRRatingView.h"

static std::shared_ptr<UIView> makeCardPhoto(const Hotel &hotel)
{
    const auto photo = std::make_shared<URLImageView>();
    photo->setBackgroundColor(resvanaGrayColor04());
    photo->setClipsToBounds(true);
    photo->setCornerRadius(4);
    photo->setFill(true);
    photo->setHidesActivityIndicator(true);
    photo->setPhoto(std::make_shared<URLImage>(mainPicture150URL(hotel).URL));
    photo->loadImage();
    activate({photo->width() == 68, photo->height() == 68});
    return photo;
}

static std::shared_ptr<UIView> makeCardTexts(const Hotel &hotel, int nights)
{
    const auto name = styledLabel(hotel.localizedName(), resvanaSubtitleMedium(), resvanaGrayColor01(), 0);
    const auto texts = columnOf({name}, 3);

    if (hotel.hotel_class.valueAsFloat() != 0) {
        const auto stars = std::make_shared<UILabel>();
        stars->setAttributedText(ratingAttributedStringForHotel(hotel, 12));
        // The stars are text made for the eye, so screen readers skip them.
        stars->setIsAccessibilityElement(false);
        texts->addArrangedSubview(stars);
    }
    // A hotel without a positive price gets no price line. The check also comes before minPrice is
    // dereferenced below.
    if (const double amount = minPriceAmount(hotel); amount > 0) {
        const auto price = styledLabel(
            localizedIosRtGalleryPriceForNights(nights, formatPriceConverted(minPrice(hotel)->currencyCode, amount)),
            resvanaBodyMedium(), resvanaGreenColor(), 0);
        texts->addArrangedSubview(price);
    }
    return texts;
}

static std::shared_ptr<UIView> makeCardScore(const Hotel &hotel)
{
    const auto score = std::make_shared<RZRRatingView>(RZRRatingViewStyle::Medium);
    score->setRating(reviewScoreString(hotel));
    // The intrinsic width is read once, here, so the rating has to be set first. Pinning it leaves
    // the spare width of the row to the texts.
    activate({score->width() == score->intrinsicContentSize().width()});
    return score;
}

HotelMapPropertyView::HotelMapPropertyView(const Hotel &hotel, const RZSearchOptions &search)
{
    setBackgroundColor(Qt::white);
    const auto row =
        rowOf({makeCardPhoto(hotel), makeCardTexts(hotel, search.numberOfNights())}, 10, UIStackViewAlignment::Center);
    if (hotel.reviewScore > 0)
        row->addArrangedSubview(makeCardScore(hotel));
    // With touches off for the row and everything in it, a touch on the photo or a text lands on
    // the card itself and reaches touchesBegan.
    row->setUserInteractionEnabled(false);
    addFillingSubview(*this, row, {8, 8, 8, 8});

    // The separator is attached to the card and not to the row, so it spans the full width and
    // ignores the margin of 8.
    const auto separator = std::make_shared<UIView>();
    separator->setBackgroundColor(resvanaGrayColor04());
    addConstrainedSubviews(*this, {separator});
    activate({separator->leading() == leading(), separator->trailing() == trailing(), separator->bottom() == bottom(),
              separator->height() == 1});
}

void HotelMapPropertyView::touchesBegan(const UITouches &touches, const UIEvent &event)
{
    trackCustomGoal(1, experiment);
    UIView::touchesBegan(touches, event);
}
