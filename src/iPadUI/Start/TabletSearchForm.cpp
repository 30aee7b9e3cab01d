/*
 * Lays out the tablet's search form and connects its controls to the current stay. Taps open
 * popovers for destination, dates and guests. What is picked is written to the stay, and the
 * update methods copy the stay's values back into the controls. The search flow itself comes from
 * SearchOptionsViewController, which this class extends with its own views and pickers. The
 * calendar helper is reused for each presentation, while a guest picker is made anew each time.
 */
#include "iPadUI/Start/TabletSearchForm.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Controls/RZDestinationSearchView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ViewUtilities/LayerEffects.h"
#include "iPadUI/MonthCalendar/KalViewControllerPresentationHelper.h"
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleDateView.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewController.h"
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeView.h"
#include "iPhoneUI/ViewControllers/Search/SearchTexts.h"

static constexpr QSizeF destinationPickerSize(460, 520), guestPickerSize(340, 420);

// Returns the popover so that a caller can go on to set its delegate. The style has to be set
// first, because a controller has a popover presentation controller only when its style is
// Popover. The result is dereferenced without a check.
static UIPopoverPresentationController &anchorPopover(UIViewController &picker, const std::shared_ptr<UIView> &source,
                                                      const QSizeF &size)
{
    picker.setModalPresentationStyle(UIModalPresentationStyle::Popover);
    picker.setPreferredContentSize(size);
    UIPopoverPresentationController &popover = *picker.popoverPresentationController();
    popover.setSourceView(source);
    return popover;
}

TabletSearchForm::TabletSearchForm()
    : titleLabel_(styledLabel(resvanaHeading1Medium(), resvanaNavyBlueColor())),
      destinationView_(std::make_shared<RZDestinationSearchView>()), checkinView_(std::make_shared<RZSimpleDateView>()),
      checkoutView_(std::make_shared<RZSimpleDateView>()), guestsView_(std::make_shared<RZGroupSearchDetailsView>()),
      travelPurposeView_(RZTravelPurposeView::newWithDelegate(this)), btnShow_(std::make_shared<CustomButton>()),
      calendar_(std::make_shared<KalViewControllerPresentationHelper>())
{
}

TabletSearchForm::~TabletSearchForm() = default;

void TabletSearchForm::viewDidLoad()
{
    // The views are in place and wired before the base class runs its own setup, so whatever that
    // does to the controls finds them ready.
    arrange();
    connectControls();
    SearchOptionsViewController::viewDidLoad();
}

void TabletSearchForm::arrange()
{
    constexpr double gap = 10, rowHeight = 56;
    showAsCard(*view());
    view()->setBackgroundColor(resvanaYellowColor());
    titleLabel_->setAccessibilityTraits(TraitHeader);
    checkinView_->setMarkYesterdayDate(true);
    checkinView_->setCompactMode(true);
    checkoutView_->setCompactMode(true);
    guestsView_->setCompactMode(true);
    btnShow_->titleLabel()->setFont(resvanaTitleMedium());
    btnShow_->setBackgroundImage(UIImage::named("CallToActionBackgroundLight").stretchable(15, 15));
    // Clipping is needed for the rounded corners to cut off the contents of each box too.
    for (UIView *box : std::initializer_list<UIView *>{destinationView_.get(), checkinView_.get(), checkoutView_.get(),
                                                       guestsView_.get()}) {
        box->setBackgroundColor(Qt::white);
        box->setClipsToBounds(true);
        box->layer()->setCornerRadius(3);
    }

    const auto stay = rowOf({checkinView_, checkoutView_, guestsView_}, gap);
    const auto actions = rowOf({travelPurposeView_, btnShow_}, gap, UIStackViewAlignment::Center);
    addFillingSubview(*view(), columnOf({titleLabel_, destinationView_, stay, actions}, gap), {16, 20, 20, 20});
    // The dates share what the guests box and the two gaps leave over. In a row 600 wide the
    // guests take 252, and 600 - 252 - 20 = 328 gives each date 164. The button has the width of
    // the guests box, so the two line up at the end of their rows.
    activate({
        stay->height() == rowHeight,
        checkoutView_->width() == checkinView_->width(),
        guestsView_->width() == stay->width() * 0.42,
        btnShow_->width() == guestsView_->width(),
        btnShow_->height() == 50,
    });
}

void TabletSearchForm::connectControls()
{
    // These callbacks hold a plain this. The controls and the calendar helper are members of the
    // form.
    destinationView_->onTap([this] { actionSelectDestination(); });
    checkinView_->onTap([this] { showCheckinCalendar(); });
    checkoutView_->onTap([this] { showCheckoutCalendar(); });
    guestsView_->setDelegate(this);
    btnShow_->onTap([this] { actionSearch(); });
    // A new check-in may move the check-out, so it takes the longer way through changeCheckin. A
    // new check-out leaves the check-in as it is.
    calendar_->onChangeDateCheckIn = [this](QDate day) { changeCheckin(day); };
    calendar_->onChangeDateCheckOut = [this](QDate day) { setDates(resvana()->checkin(), day); };
}

void TabletSearchForm::viewWillAppear(bool animated)
{
    SearchOptionsViewController::viewWillAppear(animated);
    travelPurposeView_->update();
}

void TabletSearchForm::viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator)
{
    SearchOptionsViewController::viewWillTransitionToSize(size, coordinator);
    // The popover points at a date box, whose position changes with the size of the view.
    calendar_->dismiss();
}

void TabletSearchForm::actionSearch()
{
    // The base class's search runs only with a destination. Without one, the tap on the button
    // leads to the picker instead, and the user has to tap again to search.
    if (resvana()->destination())
        SearchOptionsViewController::actionSearch();
    else
        actionSelectDestination();
}

// Texts

void TabletSearchForm::updateSearchTitleCopy()
{
    showTranslation(*titleLabel_, "tablet_search_title");
    checkinView_->setTitle(translatedStringForTag("check_in_date"));
    checkoutView_->setTitle(translatedStringForTag("check_out_date"));
    travelPurposeView_->reloadLabels();
}

void TabletSearchForm::updateDestinationLabel()
{
    UILabel &label = *destinationView_->titleLabel();
    // The pointer is null while no destination is chosen, so destinationText must cope with null.
    label.setText(destinationText(resvana()->destination().get()));
    // A default destination is shown in grey to set it apart from one that was chosen.
    label.setTextColor(resvana()->isDefaultDestination() ? resvanaGrayColor02() : resvanaNavyBlueColor());
}

void TabletSearchForm::updateCheckInLabel()
{
    checkinView_->setDate(resvana()->checkin());
}

void TabletSearchForm::updateCheckOutLabels()
{
    checkoutView_->setDate(resvana()->checkout());
}

void TabletSearchForm::updateGuestsLabels()
{
    guestsView_->setGroupSearchOptions(resvana()->searchOptions()->guestInfo());
    // The travel purpose is refreshed along with the guests, as well as on each appearance.
    travelPurposeView_->update();
}

// Pickers

void TabletSearchForm::prepareDestinationPicker(UIViewController &picker)
{
    anchorPopover(picker, destinationView_, destinationPickerSize);
}

void TabletSearchForm::presentCalendar(bool forCheckin)
{
    // The helper keeps its dates between presentations, so both are loaded from the stay each
    // time. Otherwise it could open on dates that have since changed.
    calendar_->checkIn = resvana()->checkin();
    calendar_->checkOut = resvana()->checkout();
    if (forCheckin)
        calendar_->presentCheckInDateKalInPooverFromView(checkinView_);
    else
        calendar_->presentCheckOutDateKalInPooverFromView(checkoutView_);
}

// The stay moves the check-out if that has to change.
void TabletSearchForm::changeCheckin(QDate checkin)
{
    // The order matters. For a stay from the 10th to the 12th and a new check-in on the 14th, the
    // stay first moves its check-out, and only then is checkout() read. Reading it earlier would
    // pass the 12th to setDates, a check-out before the check-in.
    resvana()->setCheckin(checkin);
    setDates(checkin, resvana()->checkout());
}

void TabletSearchForm::closeCalendar()
{
    calendar_->dismiss();
}

void TabletSearchForm::presentGuestPicker()
{
    const auto picker = std::make_shared<RZGroupSearchOptionsViewController>();
    picker->setGroupSearchOptions(resvana()->searchOptions()->guestInfo());
    picker->setCheckoutDate(resvana()->checkout());
    picker->setDelegate(this);
    // Only a weak reference is kept, since the navigation controller holds the picker and the
    // picker should go away with its popover.
    guestPicker_ = picker;
    const auto navigation = std::make_shared<ResvanaNavigationController>(picker);
    // The popover belongs to the navigation controller, as that is what gets presented. Its
    // delegate is set so that a tap outside reaches
    // popoverPresentationControllerShouldDismissPopover.
    anchorPopover(*navigation, guestsView_, guestPickerSize).setDelegate(this);
    presentViewController(navigation, true);
}

void TabletSearchForm::groupSearchOptionsViewControllerDidUpdateOptions(RZGroupSearchOptionsViewController &,
                                                                        const RZGuestInfo &guests)
{
    // The stay takes the new guests first, so that the download that follows is made for them.
    resvana()->setGuestInfo(guests);
    downloadHotelsTimedForReason(SearchReason::GuestsChanged);
}

// A tap outside applies the guests. The picker's delegate call then closes the popover.
bool TabletSearchForm::popoverPresentationControllerShouldDismissPopover(UIPopoverPresentationController &)
{
    // The reference is weak and may be empty, so it is tested before use.
    if (guestPicker_)
        guestPicker_->apply();
    return false;
}
