/*
 * Builds the common view of the screens that sum up a stay's photos. loadView stacks the texts,
 * the thumbnails, the button and the disclaimer in one column, and the subclasses supply the texts
 * and decide what the button does, whether photos can be tapped and whether missing ones get a
 * place. The thumbnails come from the stored review when the view is loaded; each place is added
 * empty, and its picture follows when its file has been read.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/Summary/RZPRSummaryViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/PhotoReviews/Composer/PhotoTypes.h"
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"
#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/PhotoReviews/Summary/RZPRSummaryThumbnailsContainerView.h"

// The sentence with the underlined name of the page that it opens.
static std::shared_ptr<UIButton> makeDisclaimer()
{
    // The same string is inserted into the sentence and then looked up to be styled, so the two
    // uses must not diverge. The whole button opens the page, not just the underlined words.
    const QString link = translatedStringForTag("photo_upload_terms_conditions_link");
    AttributedString sentence(translatedStringForTag("photo_upload_terms_conditions_body", link),
                              {.font = resvanaBody(), .color = resvanaGrayColor()});
    sentence.addAttributesTo(link, {.color = resvanaBrightBlueColor(), .underline = true});
    auto button = std::make_shared<UIButton>();
    button->titleLabel()->setNumberOfLines(0);
    button->titleLabel()->setTextAlignment(TextAlignment::Center);
    button->setAttributedTitle(sentence);
    button->onTap([] { UIApplication::shared().openURL(ServerURLFunctions::privacyPolicyPageURL()); });
    return button;
}

RZPRSummaryViewController::RZPRSummaryViewController(const QString &resvanaId, const Texts &texts)
    : resvanaID_(resvanaId), texts_(texts)
{
    // Keeps the content from extending under the bars, so the title begins below the navigation
    // bar.
    setEdgesForExtendedLayout({});
}

// The subclass's overrides are needed for the thumbnails, so they are built here and not in the
// constructor, where virtual calls wouldn't reach them.
void RZPRSummaryViewController::loadView()
{
    const auto label = [](const QString &text, const UIFont &font, int lines) {
        auto label = styledLabel(text, font, resvanaNavyBlueColor01(), lines);
        label->setTextAlignment(TextAlignment::Center);
        return label;
    };
    const auto title = label(texts_.title, resvanaHeading1Light(), 2);
    title->setAccessibilityTraits(TraitHeader);
    auto view = std::make_shared<UIView>();
    view->setBackgroundColor(Qt::white);
    addFillingSubview(*view,
                      columnOf({title, label(texts_.description, resvanaSubtitleLight(), 7), makeThumbnails(),
                                makeDoneButton(), makeDisclaimer()},
                               15),
                      {15, 10, 15, 10});
    setView(view);
}

std::shared_ptr<UIView> RZPRSummaryViewController::makeThumbnails()
{
    const auto thumbnails = std::make_shared<RZPRSummaryThumbnailsContainerView>();
    // The low priority lets the thumbnails stretch and take the height that the texts and the
    // button leave.
    thumbnails->setContentHuggingPriority(1, UILayoutConstraintAxis::Vertical);
    // Set before any photo is added, because addPhoto decides then whether a cell takes taps. The
    // view passes a cell's index, while photoTapped expects a photo type; the two agree only if no
    // type is skipped, so a subclass that handles taps must also show the missing photos.
    thumbnails->didSelectThumbnail = photoTapped();
    const RZPhotoReview review = RZPhotoReviewsManager::loadReviewForResvana(resvanaID_);
    // Counts the cells added so far, which can fall behind the photo type. If only types 0 and 2
    // have photos and missing ones are skipped, type 2 gets index 1.
    size_t count = 0;
    for (size_t photoType = 0; photoType < photoTypes.size(); ++photoType) {
        const auto photo = review.photoWithType(photoType);
        if (!photo && !showsMissingPhotos())
            continue;
        // Adding the place before loading keeps the order of the types, whichever file is read
        // first.
        thumbnails->addPhoto({}, translatedStringForTag(photoTypes[photoType].title));
        if (photo) {
            // The index is copied, as count has moved on by the time a later load ends. The view
            // is a plain pointer, which is why the callback is guarded by that view.
            const auto show = [view = thumbnails.get(), index = count](const QImage &image) {
                view->setPhoto(image, index);
            };
            PhotoFiles::load(photo->thumbnailPath(), PhotoFiles::anySide, guarded(thumbnails.get(), show));
        }
        ++count;
    }
    return thumbnails;
}

std::shared_ptr<UIView> RZPRSummaryViewController::makeDoneButton()
{
    auto button = std::make_shared<UIButton>();
    button->titleLabel()->setFont(systemFontOfScaledSize(16));
    button->setTitle(texts_.doneButton);
    button->setTitleColor(Qt::white);
    button->setBackgroundColor(resvanaBrightBlueColor());
    button->layer()->setCornerRadius(3);
    button->setContentEdgeInsets({.top = 15, .bottom = 15});
    button->onTap([this] { done(); });
    return button;
}
