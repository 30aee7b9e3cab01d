/*
 * The top of a place's page: a header with photo and subtitle, a button to save the place and a
 * short message after saving. The constructor wires the taps and, except for districts, adds the
 * button. The photo is requested from the first layout that has a size. The button's state follows
 * the list of saved places, which it observes, so changes made elsewhere show here as well.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Header/PlaceHeaderView.h"

#include "Core/Guides/SavedPlaces/RZTripAssistant.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ImageDrawing.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Header/PlaceSubtitle.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Header/RZGuideLocationDetailHeaderImageTableViewHeader.h"

// header_ is built from *location_, so location_ has to be declared before it; the parameter
// itself is empty once moved.
PlaceHeaderView::PlaceHeaderView(const CityGuide &guide, std::shared_ptr<const RZGuideLocation> location,
                                 const PlaceTracking &tracking, std::function<void()> showPhotos)
    : location_(std::move(location)), savedPlaces_(guide.savedPlaces), tracking_(tracking),
      header_(std::make_shared<RZGuideLocationDetailHeaderImageTableViewHeader>(*location_,
                                                                                subtitleForLocation(guide, *location_)))
{
    addConstrainedSubviews(*this, {header_});
    // This constraint is kept because stretch changes its constant later.
    headerTop_ = header_->top() == top();
    activate({headerTop_, header_->leading() == leading(), header_->trailing() == trailing(),
              header_->bottom() == bottom()});

    header_->setSpokenSubtitle(spokenSubtitleForLocation(guide, *location_));
    if (!location_->offlineImages().isEmpty())
        header_->setPhotoAction(translatedStringForTag("ios_bp_show_photos"));
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this, showPhotos = std::move(showPhotos)] {
        if (location_->offlineImages().isEmpty())
            tracking_.trackEvent("header_without_photo_tapped");
        else
            showPhotos();
    }));
    header_->bottomBackground().addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>([this] { tracking_.trackEvent("header_text_with_distance_tapped"); }));
    // Districts get no button, so savedPlaceButton_ stays null for them. The methods that use it
    // are reached only through addSaveButton.
    if (location_->locationRecord.type != GuidePlaceKind::District)
        addSaveButton();
}

double PlaceHeaderView::heightFor(GuidePlaceKind kind, double tableHeight)
{
    // Restaurants get a lower header: with a table 600 high it is 241, and 401 for other kinds.
    return 1 + (kind == GuidePlaceKind::Restaurant ? tableHeight / 2.5 : tableHeight * 2 / 3);
}

void PlaceHeaderView::stretch(double distance)
{
    // Moves just the top edge: a distance of 50 puts it 50 above this view while the bottom stays,
    // so the header grows by that much.
    headerTop_->setConstant(-distance);
}

void PlaceHeaderView::layoutSubviews()
{
    UIView::layoutSubviews();
    // The size is tested first, so that an empty layout doesn't use up the single request. After
    // that, later layouts don't load the photo again.
    if (!bounds().isEmpty() && !std::exchange(hasRequestedPhoto_, true))
        header_->loadPhoto(location_->headerPhotoURL(), bounds().size());
}

// Saving

void PlaceHeaderView::addSaveButton()
{
    constexpr int size = 52;
    savedPlaceButton_ = buttonWithCustomFont(cityGuideFontWithSize(24), QChar(0xE90B), resvanaBrightBlueColor());
    // The title for the selected state is another glyph of the same font, so setSelected is enough
    // to switch the symbol.
    savedPlaceButton_->setTitle(QChar(0xE908), StateSelected);
    savedPlaceButton_->setBackgroundImage(imageFromColor(Qt::white, {size, size}, size / 2));
    setAccessibilityText(*savedPlaceButton_, "ios_guides_save_place");
    savedPlaceButton_->onTap([this] { toggleSavedPlace(); });
    activate({savedPlaceButton_->width() == size, savedPlaceButton_->height() == size});
    header_->addButton(savedPlaceButton_);
    savedPlacesChanges_ = savedPlaces_->observe("savedPlaces", [this] { showSavedPlaces(); });
    // The observer reports later changes; this call sets the state the button starts with.
    showSavedPlaces();
}

void PlaceHeaderView::showSavedPlaces()
{
    savedPlaceButton_->setSelected(savedPlaces_->contains(location_->locationRecord));
}

// Goes by what the button shows. It doesn't flip the button itself; that is left to
// showSavedPlaces, when the saved places report a change.
void PlaceHeaderView::toggleSavedPlace()
{
    const auto assistant = RZTripAssistant::forUFI(location_->cityUFI);
    if (savedPlaceButton_->isSelected()) {
        assistant->removeSavedPlace(location_->locationRecord);
        showMessage(translatedStringForTag("ios_guides_savedplaces_removed"));
    } else {
        assistant->savePlace(location_->locationRecord);
        showMessage(translatedStringForTag("ios_guides_savedplaces_added"));
    }
}

void PlaceHeaderView::showMessage(const QString &text)
{
    constexpr double height = 36, topMargin = 80, duration = 3;
    // A quick second tap replaces the message still on screen, so two never overlap.
    if (savedPlaceMessage_)
        savedPlaceMessage_->removeFromSuperview();
    const auto label = styledLabel(text, resvanaSubtitle(), Qt::white);
    // Fills the message up to a height of 36: a line of 20 gets a padding of 8 and a corner radius
    // of 18, which makes the ends round. A line of 40 gets the minimum of 4, and the message grows
    // to 48.
    const double padding = std::max(4.0, (height - label->font().lineHeight()) / 2);
    savedPlaceMessage_ = std::make_shared<UIView>();
    savedPlaceMessage_->setBackgroundColor(QColor(0, 0, 0, 153));
    savedPlaceMessage_->layer()->setCornerRadius(label->font().lineHeight() / 2 + padding);
    savedPlaceMessage_->addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>([this] { tracking_.trackTappedSavedMessage(); }));
    addFillingSubview(*savedPlaceMessage_, label, {padding, 2 * padding, padding, 2 * padding});
    addConstrainedSubviews(*this, {savedPlaceMessage_});
    activate({savedPlaceMessage_->top() == top() + topMargin, savedPlaceMessage_->centerX() == centerX()});
    // The callback removes whichever message is current when it fires. Storing the new timer in
    // place of the last one keeps an earlier message's timer from cutting this one short.
    messageTimer_ = Clock::after(duration, [this] { savedPlaceMessage_->removeFromSuperview(); });
    // The message vanishes by itself, so it is also announced to people who can't see it.
    announceToAccessibility(text);
}
