/*
 * Runs a modal screen that stacks one-night shortcuts, a calendar and a bottom bar, and keeps the
 * chosen stay in startDate_ and endDate_. Taps in the calendar come back through the delegate
 * methods, which update the stay and switch the bar between its instruction and its button. The
 * button only dismisses the screen; the stay is handed to the delegate when the view is about to
 * disappear. When the earliest check-in moves, the three areas are thrown away and built again
 * from the stored dates.
 */
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDatePickerViewController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/DataModel/Search/RZResvanaSearchSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Panels/RZModalPresentationController.h"
#include "UI/Presentation/Panels/RZModalPresenter.h"
#include "iPhoneUI/ViewControllers/Calendar/CalendarTexts.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/NightMark.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/WeekendHighlights.h"
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleActionsView.h"

// An offset in days from today, also compared against to recognise the button for the current
// night.
static constexpr int yesterday = -1;

RZCalendarDatePickerViewController::RZCalendarDatePickerViewController(const Resvana &stay)
    : RZCalendarDatePickerViewController(Calendar::today(), maxCheckinDate(), stay.checkin(), stay.checkout())
{
}

// Stores the dates as given. They are brought into range later, in makeCalendar, so a stay in the
// past is accepted here.
RZCalendarDatePickerViewController::RZCalendarDatePickerViewController(QDate minimumDate, QDate maximumDate,
                                                                       QDate startDate, QDate endDate)
    : minCheckinDate_(minimumDate), maxCheckinDate_(maximumDate), startDate_(startDate), endDate_(endDate)
{
}

RZCalendarDatePickerViewController::~RZCalendarDatePickerViewController() = default;

void RZCalendarDatePickerViewController::presentFrom(UIViewController &opener)
{
    const auto self = sharedPointerTo(*this);
    if (trackVariant("ios_remove_modalpresenter_iphone") != 0) {
        const auto presentation = RZModalPresentationController::newBottomPresentationWithPresentedViewController(
            self, sharedPointerTo(opener));
        // Must be set before presenting, because UIKit asks for the transitioning delegate when
        // the presentation starts.
        setTransitioningDelegate(presentation);
        opener.presentViewController(self, true);
        return;
    }
    // Kept in a member so that the presenter outlives this call; the other branch leaves
    // presenter_ null.
    presenter_ = RZModalPresenter::newActionSheetPresenterFroViewController(self);
    opener.presentViewController(self, true);
}

// View setup

void RZCalendarDatePickerViewController::viewDidLoad()
{
    weekendHighlights().recheck();
    view()->setBackgroundColor(Qt::white);
    addContent();
    // The handler captures this, so the subscription is held by the controller itself.
    nightChanges_ = observeEarliestCheckin([this] { nightDidPass(); });
}

// The order matters: makeCalendar corrects startDate_ and endDate_, and makeActionBar then writes
// them into the button title through showStay. Only the top bar has a fixed height; the bottom bar
// brings its intrinsic height and the calendar takes what is left.
void RZCalendarDatePickerViewController::addContent()
{
    const auto topBar = makeTopBar();
    makeCalendar();
    makeActionBar();
    addConstrainedSubviews(*view(), {topBar, calendarDatePicker_, dismissActionView_});
    for (const auto &area : view()->subviews())
        activate({area->leading() == view()->leading(), area->trailing() == view()->trailing()});
    activate({
        topBar->top() == view()->top(),
        topBar->height() == 60,
        calendarDatePicker_->top() == topBar->bottom(),
        dismissActionView_->top() == calendarDatePicker_->bottom(),
        dismissActionView_->bottom() == view()->bottom(),
    });
}

// The stay keeps its number of nights, like the one of the screen below.
void RZCalendarDatePickerViewController::nightDidPass()
{
    // The minimum only moves forward, so a caller's later minimum is kept.
    minCheckinDate_ = std::max(minCheckinDate_, Calendar::today());
    if (startDate_ < earliestCheckin()) {
        // Computed before startDate_ changes, since the number of nights comes from the old start.
        // With a stay of 10 to 13 May and a new minimum of 11 May, the end becomes 11 + 3 = 14 May
        // and the start 11 May.
        endDate_ = minCheckinDate_.addDays(startDate_.daysTo(endDate_));
        startDate_ = minCheckinDate_;
    }
    // Iterates over a copy, because removing an area changes the view's own list of subviews.
    for (const auto &area : std::vector(view()->subviews()))
        area->removeFromSuperview();
    // Everything is rebuilt, since the range of a picker is fixed and the shortcut for the current
    // night may have come or gone. The new calendar starts again with pickStartDate_, and the new
    // bar shows its button.
    addContent();
    // Gives the new areas their frames before the calendar is asked to focus on the stay.
    view()->layoutIfNeeded();
    calendarDatePicker_->focusOnSelectedDates(false);
}

// Builds two shortcuts, or three while the current night can still be booked. Whether it can is
// read once here, so the row changes only when addContent runs again.
std::shared_ptr<UIView> RZCalendarDatePickerViewController::makeTopBar()
{
    const bool offersTonight = isResvanaAfterMidnightAvailable();
    const auto buttons = std::make_shared<UIStackView>();
    if (offersTonight)
        buttons->addArrangedSubview(makeNightButton(translatedStringForTag("current_night"), yesterday));
    buttons->addArrangedSubview(makeNightButton(translatedStringForTag("today"), 0));
    buttons->addArrangedSubview(makeNightButton(translatedStringForTag("tomorrow"), 1));
    buttons->setDistribution(offersTonight ? UIStackViewDistribution::FillProportionally
                                           : UIStackViewDistribution::FillEqually);
    buttons->setLayoutMargins({0, 5, 0, 5});
    buttons->setLayoutMarginsRelativeArrangement(true);
    // The stack has no constraints to the bar and follows its size through this mask.
    buttons->setAutoresizingMask(FlexibleSize);

    auto bar = std::make_shared<UIView>();
    bar->setBackgroundColor(resvanaGrayColor05());
    bar->addSubview(buttons);
    return bar;
}

std::shared_ptr<UIButton> RZCalendarDatePickerViewController::makeNightButton(const QString &title, int daysFromToday)
{
    const QString oneNight = translatedStringForTag("1_night");
    AttributedString text(title, {.font = resvanaSubtitle(), .color = resvanaBrightBlueColor()});
    if (daysFromToday == yesterday) {
        AttributedString moon = nightMark(8, resvanaSubtitle().lineHeight() / 2.5, 0.1);
        moon.addAttributes({.color = resvanaBrightBlueColor()});
        text.append(moon);
    }
    text.append({"\n" + oneNight, {.font = resvanaBodySmall(), .color = resvanaGrayColor()}});

    auto button = std::make_shared<UIButton>(UIButtonType::System);
    button->titleLabel()->setNumberOfLines(2);
    button->titleLabel()->setTextAlignment(TextAlignment::Center);
    button->setAttributedTitle(text);
    button->setAccessibilityLabel(title + listSeparator() + oneNight);
    // The date is worked out at the tap, not when the button is made. On 10 May, an offset of 1
    // selects 11 to 12 May and an offset of -1 selects 9 to 10 May.
    button->onTap([this, daysFromToday] {
        if (daysFromToday == yesterday)
            trackCustomGoal(1, "book_after_midnight_for_the_same_night_iphone");
        chooseNight(Calendar::today().addDays(daysFromToday));
    });
    return button;
}

// Raises the stored stay to the earliest bookable night and to at least one night before showing
// it. If today and the minimum are 10 May, a stay of 3 to 5 May becomes 10 to 11 May, or 9 to 10
// May while the current night is on offer. Invalid dates end up the same way, because QDate orders
// them before valid ones.
void RZCalendarDatePickerViewController::makeCalendar()
{
    const bool offersTonight = isResvanaAfterMidnightAvailable();
    // A restored stay may start in the past.
    startDate_ = std::max(startDate_, offersTonight ? Calendar::today().addDays(yesterday) : minCheckinDate_);
    endDate_ = std::max(endDate_, startDate_.addDays(1));
    calendarDatePicker_ = std::make_shared<RZCalendarDatePicker>(view()->bounds(), minCheckinDate_, maxCheckinDate_);
    calendarDatePicker_->setDisplayTonightResvana(offersTonight);
    calendarDatePicker_->setStartDate(startDate_);
    calendarDatePicker_->setEndDate(endDate_);
    calendarDatePicker_->setPickStartDate(pickStartDate_);
    // Set after the initial dates, because the selection callbacks use dismissActionView_, which
    // does not exist yet when the screen is first built.
    calendarDatePicker_->setDelegate(this);
}

void RZCalendarDatePickerViewController::makeActionBar()
{
    dismissButton_ = std::make_shared<UIButton>();
    dismissButton_->titleLabel()->setFont(resvanaSubtitleMedium());
    dismissButton_->titleLabel()->setNumberOfLines(2);
    dismissButton_->titleLabel()->setTextAlignment(TextAlignment::Center);
    dismissButton_->setContentEdgeInsets({0, 10, 0, 10});
    dismissButton_->setBackgroundColor(resvanaBrightBlueColor());
    dismissButton_->layer()->setCornerRadius(3);
    // Reports nothing itself: viewWillDisappear passes on the stay for this and other ways of
    // leaving.
    dismissButton_->onTap([this] { dismissViewController(true); });

    dismissActionView_ = std::make_shared<RZSimpleActionsView>();
    showTranslation(*dismissActionView_->disabledLabel(), "pb_ios_select_check_out_date_dialog_title");
    dismissActionView_->setDismissButton(dismissButton_);
    // White at 204/255, or 80% opacity. It has to come before the blur is switched on, which makes
    // the background transparent; the colour therefore remains only where blur is unavailable.
    dismissActionView_->setBackgroundColor(QColor(255, 255, 255, 204));
    dismissActionView_->setDisplayBlurBackground(true);
    showStay();
}

// Until the screen is visible, each layout pass focuses the calendar again without animation.
// Afterwards layout leaves it alone, so the user's scroll position is kept.
void RZCalendarDatePickerViewController::viewDidLayoutSubviews()
{
    if (!isVisible())
        calendarDatePicker_->focusOnSelectedDates(false);
}

void RZCalendarDatePickerViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    calendarDatePicker_->focusOnSelectedDates();
}

void RZCalendarDatePickerViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Also runs when nothing was changed, or when only a check-in was picked, in which case the
    // stay is one night.
    if (delegate_)
        delegate_->calendarDatePickerViewController(*this, startDate_, endDate_);
}

// Selection

void RZCalendarDatePickerViewController::chooseNight(QDate checkin)
{
    // Only the calendar is changed here; the controller's own dates are written by the calendar's
    // delegate methods below.
    calendarDatePicker_->setStartDate(checkin);
    calendarDatePicker_->setEndDate(checkin.addDays(1));
    // The next tap in the calendar then starts a new stay instead of moving the check-out.
    calendarDatePicker_->setPickStartDate(true);
    calendarDatePicker_->blinkSelectedDates();
}

// Needs dismissButton_ and reads the stored dates, so it has to be called again after they change.
// The accessibility label joins the two lines with a list separator in place of the line break.
void RZCalendarDatePickerViewController::showStay()
{
    const QString invitation = translatedStringForTag("select_these_days");
    const QString stay = calendarStayText(startDate_, endDate_);
    AttributedString title(invitation, {.font = resvanaSubtitle(), .color = QColor(Qt::white)});
    title.append({"\n" + stay, {.font = resvanaBodySmall(), .color = resvanaBrightBlueColor04()}});
    dismissButton_->setAttributedTitle(title);
    dismissButton_->setAccessibilityLabel(invitation + listSeparator() + stay);
}

// The bar switches to its instruction until a check-out follows. The button title is not
// refreshed, as the button is out of sight and showStay runs before it returns.
void RZCalendarDatePickerViewController::calendarDatePickerDidSelectCheckinDate(RZCalendarDatePicker &, QDate date)
{
    startDate_ = date;
    endDate_ = date.addDays(1); // default until the user picks a check-out
    dismissActionView_->setDismissButtonActive(false);
}

void RZCalendarDatePickerViewController::calendarDatePickerDidSelectCheckoutDate(RZCalendarDatePicker &, QDate date)
{
    // Without a valid check-out, the one-night default and the instruction both stay in place.
    if (!date.isValid())
        return;
    endDate_ = date;
    // The title is updated before the button slides in, so the old stay is not seen.
    showStay();
    dismissActionView_->setDismissButtonActive(true);
}

void RZCalendarDatePickerViewController::calendarDatePickerDidResetCheckoutDate(RZCalendarDatePicker &)
{
    announceToAccessibility(dismissActionView_->disabledLabel()->text());
}
