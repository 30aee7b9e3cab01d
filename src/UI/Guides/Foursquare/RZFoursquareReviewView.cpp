/*
 * Shows a tip with the reviewer's round photo on the left and the text above the name on the
 * right. A tap reports the tip's position as the event label, which tells the tips of one list
 * apart.
 */
#include "UI/Guides/Foursquare/RZFoursquareReviewView.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/Foursquare/FoursquareParts.h"
#include "UI/Images/URLImageView.h"
#include "UI/ViewUtilities/ImageDrawing.h"

// Builds the photo at a fixed 40 by 40, so the row's layout doesn't depend on the image that
// arrives. A corner radius of 40 / 2 = 20 makes it a circle.
static std::shared_ptr<UIView> reviewerPhotoView(const QUrl &url)
{
    constexpr double size = 40;
    const UIImage placeholder =
        mergeImages(imageFromColor(resvanaGrayColor04(), {size, size}), iconImage(IconGlyph::person, 16, Qt::white));
    const auto photo = std::make_shared<URLImageView>();
    photo->setBackgroundColor(resvanaGrayColor04());
    photo->setCornerRadius(size / 2);
    photo->setFill(true);
    photo->setDefaultImage(placeholder);
    photo->setPlaceholderImage(placeholder);
    photo->setHidesActivityIndicator(true);
    activate({photo->width() == size, photo->height() == size});
    // Without a URL nothing is loaded, and the person glyph set as default image stands in for the
    // photo.
    if (!url.isEmpty()) {
        photo->setPhoto(std::make_shared<URLImage>(url));
        photo->loadImage();
    }
    return photo;
}

RZFoursquareReviewView::RZFoursquareReviewView(const FoursquareTip &tip, int position)
{
    const auto text = styledLabel(tip.text, resvanaSubtitleLight(), resvanaGrayColor01(), 0);
    const auto name = styledLabel(tip.reviewerName, resvanaBodyMedium(), resvanaGrayColor01());
    fillFoursquareView(
        *this, rowOf({reviewerPhotoView(tip.reviewerPhoto), columnOf({text, name}, 4)}, 16, UIStackViewAlignment::Top),
        "foursquare_tip_tapped", QString::number(position));
}
