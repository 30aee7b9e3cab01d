/*
 * Shows one reservation as a scrolling column of sections above a fixed bar with the done button.
 * Loading takes the stored record, builds the content and then subscribes to changes. A new record
 * or display currency rebuilds the sections and moves the scroll position and popover along,
 * whereas newly loaded guides only show or hide one section. Both ways of leaving on this screen,
 * the button and the accessibility escape, go through doneButtonTapped() to close().
 */
#include "iPadUI/Confirmation/ResvanaConfirmationViewController_iPad.h"

#include "Core/Confirmation/Details/ConfirmationTracking.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/Presentation/UIPopoverPresentationController.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Confirmation/Saving/SaveResvanaController.h"
#include "UI/Confirmation/Sections/Guide/ResvanaConfirmationGuideSectionView.h"
#include "UI/Confirmation/Sections/Help/ResvanaConfirmationHelpSectionView.h"
#include "UI/Confirmation/Sections/Info/ResvanaConfirmationResvanaInfoSectionView.h"
#include "UI/Confirmation/Sections/Property/ResvanaConfirmationHotelDetailSectionView.h"
#include "UI/Confirmation/Sections/RZResvanaConfirmationTopView.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationRateShareView.h"
#include "UI/Confirmation/Sections/Rooms/ResvanaConfirmationRoomsSectionView.h"
#include "UI/Confirmation/Survey/RZNPSViewController.h"
#include "UI/Confirmation/Survey/RZNPSViewController_Variant.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Buttons/RZRoundedRectButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/AppRating.h"
#include "UI/Wayfinding/OfflineMapDownloads.h"

static constexpr double confirmationSectionGap = 24;

// The reservation must not be null. The base class reads its id before the pointer is moved into
// resvana_, because bases are initialized ahead of members.
ResvanaConfirmationViewController_iPad::ResvanaConfirmationViewController_iPad(
    std::shared_ptr<RZCompletedResvana> resvana, Mode mode, std::function<void()> finished)
    : ConfirmationScreen(resvana->resvana_id), resvana_(std::move(resvana)), mode_(mode),
      finished_(std::move(finished)), saveResvanaController_(std::make_shared<SaveResvanaController>())
{
    setEdgesForExtendedLayout({});
}

void ResvanaConfirmationViewController_iPad::viewDidLoad()
{
    setUpNavigationItem();
    // Comes before makeContent(), so that the first build already shows the stored record. The
    // result doesn't matter yet, as there is nothing to rebuild.
    takeStoredResvana();
    const auto content = makeContent();
    contentScrollView_ = std::make_shared<UIScrollView>();
    addFillingSubview(*contentScrollView_, content);
    addFillingSubview(*view(), columnOf({contentScrollView_, makeBottomView()}));
    // With its width tied to the screen, the content can only scroll vertically.
    activate({content->width() == view()->width()});
    view()->setBackgroundColor(resvanaGrayColor05());
    // The block holds the content view rather than the screen. The picture therefore contains the
    // whole column but not the done bar.
    saveResvanaController_->generateSnapshotBlock = [content] { return content->picture(UIScreen::main().scale()); };

    // The manage popover changes the reservation while this screen stays visible.
    storeUpdates_ = NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification, [this](const Notification &) {
        // The notification may concern other reservations, so the sections stay as they are unless
        // this record was replaced.
        if (takeStoredResvana())
            reloadBelowPopover();
    });
    // It may have been changed or cancelled on another device.
    if (mode_ != Mode::NewReservation)
        AggregateResvanaCloud::instance()->refreshResvana(*resvana_);
    // The record is the same here, so the sections are rebuilt without asking the store.
    currencyChanges_ = CurrencyManager::instance()->observe("displayCurrency", [this] { reloadBelowPopover(); });
    guideChanges_ =
        NotificationCenter::observe(kNFCityGuidesReloaded, [this](const Notification &) { showGuideIfOffered(); });
}

// The popover stays at its button, which is replaced and may be further down now.
void ResvanaConfirmationViewController_iPad::reloadBelowPopover()
{
    // Reads helpView_ at each call, so the same lambda measures the old button first and its
    // replacement later. Without a button it yields 0.
    const auto top = [this] {
        const auto &button = helpView_->myResvanaButton();
        return button ? button->convertRectTo(button->bounds(), view().get()).top() : 0;
    };
    // Has to be measured before reloadSections() replaces the help section.
    const double before = top();
    reloadSections();
    // The new sections have no positions until they are laid out; both the content height and the
    // second top() depend on it.
    view()->layoutIfNeeded();
    UIScrollView &page = *contentScrollView_;
    // The largest valid offset: content 1500 high on a page of 900 gives 600, and content shorter
    // than the page gives 0.
    const double lowest = std::max(0.0, page.contentSize().height() - page.bounds().height());
    // Scrolls by as much as the button moved. If it went from 500 to 620 at offset 300, the new
    // offset is 420 and the button is back at 500. The limits win where the page can't scroll that
    // far.
    page.setContentOffset({0, std::clamp(page.contentOffset().y() + top() - before, 0.0, lowest)});
    const auto above = presentedViewController();
    if (!above || above->modalPresentationStyle() != UIModalPresentationStyle::Popover)
        return;
    const auto popover = above->popoverPresentationController();
    // The former source view went away with the old help section.
    popover->setSourceView(helpView_->myResvanaButton());
    if (popover->containerView())
        popover->containerView()->setNeedsLayout();
}

void ResvanaConfirmationViewController_iPad::setUpNavigationItem()
{
    UINavigationItem &item = navigationItem(*this);
    item.setLeftBarButtonItem(
        barButton("print", guarded(this, [this] { SaveResvanaController::printResvanaPDF(*resvana_); })));
    // The bar button is looked up at the tap, since it is only created below, from this very
    // closure.
    const auto save = guarded(this, [this] {
        saveResvanaController_->saveResvana(resvana_, *navigationItem(*this).rightBarButtonItem()->view());
    });
    item.setRightBarButtonItem(barButton("save", save));
    showTranslation(*this, "reservation_confirmation");
}

std::shared_ptr<UIView> ResvanaConfirmationViewController_iPad::makeContent()
{
    // The sections have a column of their own, so that a reload can empty it without touching the
    // survey and the other blocks around it.
    sections_ = columnOf({}, confirmationSectionGap);
    std::vector<std::shared_ptr<UIView>> blocks{sections_};
    if (mode_ == Mode::NewReservation) {
        const auto thanks = std::make_shared<RZResvanaConfirmationTopView>(
            resvana_->bookerFirstName, resvana_->guest_email, orEmpty(resvana_->hotel).localizedName());
        const auto regards =
            styledLabel("confirmation_have_a_great_trip"_tag, resvanaHeading1(), resvanaNavyBlueColor(), 0);
        regards->setTextAlignment(TextAlignment::Center);
        // Only these two are hidden when the reservation is cancelled; the survey and the rating
        // block stay.
        congratulations_ = {thanks, regards};
        blocks = {makeSurvey(), thanks, sections_, std::make_shared<ResvanaConfirmationRateShareView>(this), regards};
    }
    // Needs sections_ and congratulations_ to be set, because it fills the former and hides the
    // latter for a cancelled reservation.
    reloadSections();
    auto content = withMargins(columnOf(blocks, confirmationSectionGap), {24, 12, 24, 12});
    content->setBackgroundColor(resvanaGrayColor05());
    return content;
}

std::shared_ptr<UIView> ResvanaConfirmationViewController_iPad::makeSurvey()
{
    // Variant 0 gets the plain survey, any other the one with steps. The experiment is tracked
    // only for new reservations, as no other mode builds a survey.
    const bool hasSteps = trackVariant("pb_nps_freetext_ipad") != 0;
    std::shared_ptr<UIViewController> survey;
    if (hasSteps)
        survey = std::make_shared<RZNPSViewController_Variant>(*resvana_, confirmationCategory);
    else
        survey = std::make_shared<RZNPSViewController>(*resvana_);
    // The survey is a controller of its own and must become a child of this screen, which also
    // keeps it alive after this method returns.
    addChildViewController(survey);
    survey->didMoveToParentViewController(this);
    survey->view()->setBackgroundColor(Qt::transparent);
    // One step below required, so the survey can become narrower where 500 or 400 doesn't fit.
    activate({(survey->view()->width() == (hasSteps ? 500 : 400)).withPriority(UILayoutPriorityRequired - 1)});
    return columnOf({survey->view()}, 0, UIStackViewAlignment::Center);
}

std::shared_ptr<UIView> ResvanaConfirmationViewController_iPad::makeBottomView()
{
    const auto done = std::make_shared<RZRoundedRectButton>(Qt::white, resvanaNavyBlueColor());
    showTranslation(*done, "done");
    done->titleLabel()->setFont(resvanaOnlineButton());
    done->setContentEdgeInsets({0, 40, 0, 40});
    ignoreHastyTaps(*done);
    done->onTap([this] { doneButtonTapped(); });
    activate({done->height() == 44});

    auto bar = std::make_shared<UIView>();
    bar->setBackgroundColor(resvanaNavyBlueColor());
    // The column fills the bar, while its centre alignment keeps the button from being stretched.
    addFillingSubview(*bar, columnOf({done}, 0, UIStackViewAlignment::Center));
    return bar;
}

// Returns whether the stored record differs from the one that is shown.
bool ResvanaConfirmationViewController_iPad::takeStoredResvana()
{
    const auto stored = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(resvana_->resvana_id);
    // Compares pointers, not contents: another object counts as a change even if its fields are
    // equal. If the store has no such record, the shown one is kept.
    return stored && std::exchange(resvana_, stored) != stored;
}

void ResvanaConfirmationViewController_iPad::reloadSections()
{
    // The list is empty unless the reservation is new, so the other modes skip this.
    for (const auto &each : congratulations_)
        each->setHidden(resvana_->cancelled);
    // The section views receive the record when they are made, so they are replaced rather than
    // updated.
    removeArrangedSubviews(*sections_);
    sections_->addArrangedSubview(std::make_shared<ResvanaConfirmationResvanaInfoSectionView>(*resvana_, this));
    // The same expandedParts_ goes into each new set of sections, here and for the rooms, so its
    // state outlasts a reload.
    sections_->addArrangedSubview(
        std::make_shared<ResvanaConfirmationHotelDetailSectionView>(*resvana_, this, expandedParts_));
    guideView_ = std::make_shared<ResvanaConfirmationGuideSectionView>(*resvana_, this);
    // Works on the guideView_ created just above, so it can't come earlier.
    showGuideIfOffered();
    sections_->addArrangedSubview(guideView_);
    sections_->addArrangedSubview(std::make_shared<ResvanaConfirmationRoomsSectionView>(*resvana_, expandedParts_));
    helpView_ = std::make_shared<ResvanaConfirmationHelpSectionView>(resvana_, this);
    sections_->addArrangedSubview(helpView_);
}

// After the first start, the list of guides arrives later.
void ResvanaConfirmationViewController_iPad::showGuideIfOffered()
{
    // The section is hidden, not removed, and so keeps its place between the property and the
    // rooms when guides arrive.
    guideView_->setHidden(!ResvanaConfirmationGuideSectionView::isShownFor(*resvana_));
}

void ResvanaConfirmationViewController_iPad::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    trackConfirmationWillAppear(*resvana_);
}

void ResvanaConfirmationViewController_iPad::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    loadOfflineMapOnWiFi(resvana_);
    trackConfirmationDidAppear(*resvana_);
}

// The accessibility escape gesture does the same as the done button. Returning true reports it as
// handled.
bool ResvanaConfirmationViewController_iPad::accessibilityPerformEscape()
{
    doneButtonTapped();
    return true;
}

void ResvanaConfirmationViewController_iPad::doneButtonTapped()
{
    // Closing is handed over as a callback, so the offer of the offline map decides when it
    // happens.
    offerOfflineMapWithoutWiFi(resvana_, guarded(this, [this] { close(); }));
}

void ResvanaConfirmationViewController_iPad::close()
{
    logConfirmationEvent("confirmation_done", *resvana_);
    navigationController(*this)->dismissViewController(true);
    // Runs the finished callback, which is shared with the cancellation from outside.
    cancelled();
    AppRating::shared().showRatingPromptIfNeeded();
}

void ResvanaConfirmationViewController_iPad::cancelled()
{
    // The member is emptied before the call, so the callback runs at most once. If close() has
    // already used it, a later cancelled() finds nothing to do. The local copy keeps the function
    // alive while it runs.
    if (const auto finished = std::exchange(finished_, nullptr))
        finished();
}
