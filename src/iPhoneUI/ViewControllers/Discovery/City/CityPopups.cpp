/*
 * Builds the popups that open over a city's page: one with guests' reviews, one with the details
 * of an attraction. Both stack their views in a column and give it to presentPopup(), which puts
 * it on a scrolling page sized to its content, and then they record the opening for analytics.
 * makeCityReview() and photoOfAttraction() also serve the city's page itself, so a change to them
 * shows in both places.
 */
#include "iPhoneUI/ViewControllers/Discovery/City/CityPopups.h"

#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Guides/Places/WeeklyHours.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/WebURL.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIViewController.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "UI/Presentation/Panels/RZModalPresentationViewController.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/IconLine.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PlacePhotoView.h"

namespace {

// Scrolls if the popup is too small for it.
class PopupPage : public UIViewController
{
public:
    PopupPage(const QString &title, std::shared_ptr<UIView> content) : content_(std::move(content)) { setTitle(title); }

    void viewDidLoad() override
    {
        view()->setBackgroundColor(Qt::white);
        const auto scroll = std::make_shared<UIScrollView>();
        addFillingSubview(*view(), scroll);
        addFillingSubview(*scroll, content_);
        // Tying the content's width to the scroll view makes long texts wrap, so the page scrolls
        // only up and down.
        activate({content_->width() == scroll->width()});
    }

private:
    const std::shared_ptr<UIView> content_;
};

void presentPopup(UIViewController &from, const QString &title, const std::shared_ptr<UIView> &content)
{
    presentScreen(from, [&] {
        const auto page = std::make_shared<PopupPage>(title, content);
        const QSizeF screen = from.view()->bounds().size();
        const QSizeF margins(20, 50);
        // The width is required and the height of 0 is only a weak wish, so the result is the
        // least height that the content needs at that width. On a screen 390 wide, the content is
        // measured at 390 - 2 * 20 = 350.
        page->setPreferredContentSize(content->systemLayoutSizeFitting(
            {screen.width() - 2 * margins.width(), 0}, UILayoutPriorityRequired, UILayoutPriorityFittingSizeLevel));
        const auto popup = std::make_shared<RZModalPresentationViewController>(page);
        popup->setMarginSize(margins);
        popup->setAutoAdjustMarginHeightForPresentedController(true);
        return popup;
    });
}

} // namespace

std::shared_ptr<UIView> makeCityReview(const RZJSONDestinationReview &review)
{
    constexpr double faceSize = 40;
    const auto face = std::make_shared<URLImageView>();
    face->setFill(true);
    face->setCornerRadius(faceSize / 2);
    face->setBackgroundColor(resvanaGrayColor04());
    face->setIsAccessibilityElement(false);
    // A guest without an avatar keeps the plain grey circle, so the names still line up from
    // review to review.
    if (!review.guest_avatar_url.isEmpty()) {
        face->setPhoto(std::make_shared<URLImage>(review.guest_avatar_url));
        face->loadImage();
    }
    activate({face->width() == faceSize, face->height() == faceSize});
    const auto guest =
        columnOf({styledLabel(review.guest_name, resvanaSubtitleMedium(), resvanaGrayColor01()),
                  styledLabel(review.guest_country_name, resvanaBodySmallerLight(), resvanaGrayColor())});
    return columnOf({styledLabel(review.review_text, resvanaSubtitle(), resvanaGrayColor01(), 0),
                     rowOf({face, guest}, 10, UIStackViewAlignment::Center)},
                    10);
}

void presentCityReviews(UIViewController &from, const QString &title,
                        const RZJSONList<RZJSONDestinationReview> &reviews)
{
    std::vector<std::shared_ptr<UIView>> parts;
    // The list starts with the review that the city's page already shows, so the popup is complete
    // in itself.
    for (const auto &review : reviews)
        parts.push_back(makeCityReview(*review));
    presentPopup(from, title, withMargins(columnOf(parts, 28), {16, 20, 24, 20}));
    GoogleAnalyticsHelper::trackEvent("Open reviews", "Destination Discovery");
}

QUrl photoOfAttraction(const RZJSONDestinationAttraction &attraction)
{
    const QVariantMap &photos = attraction.photos;
    // Without a "main" entry this takes the first photo in the order of the keys, as a QVariantMap
    // is sorted. The fallback is worked out even if "main" exists, and first() must not be called
    // on an empty map, hence the check.
    return webURL(QUrl(photos.value("main", photos.isEmpty() ? QVariant() : photos.first()).toString()));
}

void presentAttraction(UIViewController &from, const RZJSONDestinationAttraction &attraction)
{
    constexpr double photoHeight = 180;
    const auto photo = std::make_shared<PlacePhotoView>(QSizeF(400, photoHeight));
    photo->showPhoto(photoOfAttraction(attraction));
    activate({photo->height() == photoHeight});
    const auto score = badgeLabel(resvanaBodyBold(), resvanaNavyBlueColor(), {3, 7, 3, 7}, 4);
    // A rating of 0 or less means there is no score, so the badge gets an empty text.
    showOrHide(*score, attraction.rating > 0 ? shortScoreString(attraction.rating) : QString());
    keepNaturalWidth(*score);
    std::vector<std::shared_ptr<UIView>> parts{
        rowOf({styledLabel(attraction.type_name, resvanaSubtitle(), resvanaGrayColor()), score}, 8,
              UIStackViewAlignment::Center),
        styledLabel(attraction.description, resvanaSubtitle(), resvanaGrayColor01(), 0)};
    if (!attraction.address.isEmpty())
        parts.push_back(iconLine("ricon-map-pin", attraction.address, resvanaGrayColor()));
    // Only an open place gets this line; nothing is said about one that is closed.
    if (checkIsOpen(WeeklyHours::fromRecord(attraction.opening_hours)))
        parts.push_back(iconLine("ricon-clock", translatedStringForTag("ios_explorer_now_open"), resvanaGreenColor()));
    // The photo is outside the margins, so it reaches the popup's edges while the texts are inset.
    presentPopup(from, attraction.name, columnOf({photo, withMargins(columnOf(parts, 12), {16, 20, 24, 20})}));
    GoogleAnalyticsHelper::trackEvent("Open attraction", "Destination Discovery", attraction.id);
}
