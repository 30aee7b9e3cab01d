/*
 * Builds the content of the screen for adding photos: a heading, two rows of thumbnails, a link to
 * the terms and a submit button, one below the other. The constructor creates the parts in its
 * initialiser list, and addConstraints then puts them into the view and ties them together. No
 * taps are handled here; the owner reaches the parts through the accessors and attaches its own
 * actions.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/AddPhotos/RZRAddPhotosView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Used twice: it goes to the thumbnail factory, and it is the least distance between the photos
// and the sides of the view.
static constexpr double thumbnailMargin = 10;

static std::shared_ptr<UIButton> makeTermsAndConditionsButton()
{
    constexpr double inset = 15;
    auto button = std::make_shared<UIButton>();
    button->titleLabel()->setFont(resvanaBody());
    showTranslation(*button, "photo_upload_terms_conditions_link");
    button->setTitleColor(colorWithHexColor(0x0795ff));
    button->setTitleColor(colorWithHexColor(0x0795ff, 0.3f), StateHighlighted);
    // The insets make the button larger than its text, so a tap slightly beside the words still
    // counts.
    button->setContentEdgeInsets({inset, inset, inset, inset});
    return button;
}

RZRAddPhotosView::RZRAddPhotosView()
    : textLabel_(centeredLabel("ios_reviews_share_photos_page_header"_tag, resvanaSubtitle(), resvanaGrayColor())),
      thumbnailViews_(makePhotoThumbnailViews(RZRPhotoThumbnailView::Style::Editable, thumbnailMargin)),
      termsAndConditionsButton_(makeTermsAndConditionsButton()),
      submitButtonView_(
          std::make_shared<RZRFooterButtonView>(translatedStringForTag("ios_reviews_rate_check_in_page_submit_button")))
{
    setBackgroundColor(Qt::white);
    addConstraints();
}

// The photos are as large as the space allows.
void RZRAddPhotosView::addConstraints()
{
    constexpr double margin = 20;
    // Takes the thumbnail at the given index and the one after it. row(0) holds 0 and 1, row(2)
    // holds 2 and 3, so the factory has to supply at least four views.
    const auto row = [this](size_t first) {
        const auto views = rowOf({thumbnailViews_[first], thumbnailViews_[first + 1]}, 0, UIStackViewAlignment::Top);
        views->setDistribution(UIStackViewDistribution::FillEqually);
        return views;
    };
    const auto photos = columnOf({row(0), row(2)});
    // Two invisible spacers of equal height keep the heading midway between the top edge and the
    // photos. If the photos start at 140 and the heading is 40 high, each spacer gets 50.
    const auto above = std::make_shared<UILayoutGuide>(), below = std::make_shared<UILayoutGuide>();
    addLayoutGuide(above);
    addLayoutGuide(below);
    addConstrainedSubviews(*this, {textLabel_, photos, termsAndConditionsButton_, submitButtonView_});
    // The photos must stay at least 10 from the sides, and the constraint of priority 500 pulls
    // them out to exactly that. Being weaker, it gives way when the height runs short, and the
    // photos shrink instead of pushing the buttons off the view. At a width of 320 they are at
    // most 300 wide.
    activate({
        above->top() == top(),
        above->height() >= margin,
        textLabel_->top() == above->bottom(),
        textLabel_->leading() == leading() + margin,
        textLabel_->trailing() == trailing() - margin,
        below->top() == textLabel_->bottom(),
        below->height() == above->height(),
        photos->top() == below->bottom(),
        photos->centerX() == centerX(),
        photos->leading() >= leading() + thumbnailMargin,
        (photos->leading() == leading() + thumbnailMargin).withPriority(500),
        termsAndConditionsButton_->top() >= photos->bottom() + 8,
        termsAndConditionsButton_->centerX() == centerX(),
        submitButtonView_->top() == termsAndConditionsButton_->bottom() + 6,
        submitButtonView_->centerX() == centerX(),
        submitButtonView_->width() >= width() * 0.7,
        submitButtonView_->bottom() == bottom() - margin,
    });
}
