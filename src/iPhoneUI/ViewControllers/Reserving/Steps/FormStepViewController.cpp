/*
 * Handles what the form's steps have in common: the title, the tracking, the way out when rooms or
 * the stay are lost, and the report of a failed check. The constructor remembers the priced stay,
 * and hasLostStay() later compares the reservation with it. Changes of hotel or rooms arrive
 * through the subscriptions made in viewDidLoad(), and viewDidAppear() checks again for what
 * happened while the step was covered. Neither leaveIfRoomsWereLost() nor hasLostStay() reports a
 * loss during submission.
 */
#include "iPhoneUI/ViewControllers/Reserving/Steps/FormStepViewController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Tracking/Attribution/DeepLinkingAnalytic.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/ResvanaAnalytics.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "UI/Presentation/VisibleViewController.h"
#include "UI/Rooms/ReservationHandOff.h"

static void trackFormGoal(const QString &name)
{
    trackPredefinedGoal(name.toStdString());
}

FormStepViewController::FormStepViewController(std::shared_ptr<Resvana> stay, int step)
    : ResvanaProcessViewController(std::move(stay)), step_(step), pricedStay_(resvana()->pricedStay())
{
    showStepAsTitle();
    setHidesBottomBarWhenPushed(*this, true);
}

void FormStepViewController::showStepAsTitle()
{
    // The confirmation counts as a step, so step 2 passes 2 and 3 to the title.
    constexpr int stepsWithConfirmation = 3;
    setTitle(translatedStringForTag("resvana_title", step_, stepsWithConfirmation));
}

void FormStepViewController::viewDidLoad()
{
    ResvanaProcessViewController::viewDidLoad();
    view()->setAccessibilityIdentifier(QStringLiteral("resvana_process_%1_page").arg(step_));
    trackFormGoal(QStringLiteral("mobile_user_reached_resvana_step_%1").arg(step_));
    changes_.on(UIApplicationDidEnterBackgroundNotification, [this] {
        if (isVisible())
            trackFormGoal(QStringLiteral("mobile_user_exits_app_from_resvana_step_%1").arg(step_));
    });
    // After a change of language, the property's page loads the offers again.
    changes_.on({RZResvanaObjectHotelChangedNotification, RZResvanaObjectRoomsChangedNotification}, [this] {
        if (showsSelection())
            updateTexts();
        else if (currentlyVisibleViewController().get() == this) // no alert is open, which may say the same
            leaveIfRoomsWereLost();
    });
}

void FormStepViewController::leaveIfRoomsWereLost()
{
    if (!isSubmitting())
        showLostRooms(*resvana(), guarded(this, [this] { returnToRoomSelection(); }));
}

bool FormStepViewController::hasLostStay() const
{
    return !isSubmitting() && (resvana()->roomBlocks().empty() || resvana()->pricedStay() != pricedStay_);
}

void FormStepViewController::languageDidChange()
{
    if (!isOutdated())
        updateTexts();
}

void FormStepViewController::updateTexts()
{
    // An empty title is left empty, so a screen that has cleared its title doesn't get the step
    // back.
    if (!title().isEmpty())
        showStepAsTitle();
}

void FormStepViewController::viewWillAppear(bool animated)
{
    ResvanaProcessViewController::viewWillAppear(animated);
    becomeOpenForm();
    GoogleAnalyticsHelper::trackScreen(QStringLiteral("Resvana Process Stage %1").arg(step_));
    EventLog::skrell(QStringLiteral("book_step_%1").arg(step_),
                     DeepLinkingAnalytic::dictionaryByAppendingParameters(trackingParametersForAllBlocks(*resvana())));
}

void FormStepViewController::viewDidAppear(bool animated)
{
    ResvanaProcessViewController::viewDidAppear(animated);
    // An outdated form is left before its reservation is looked at, and a step that returns early
    // here records neither the goal nor the event below. The goal's number is one higher than the
    // step's, so step 1 records bp_bs2.
    if (isOutdated())
        return leaveForm();
    leaveIfRoomsWereLost();
    if (hasLostStay())
        return returnToRoomSelection();
    // The room list is the first stage.
    trackFormGoal(QStringLiteral("bp_bs%1").arg(step_ + 1));
    EventLog::skrell(QStringLiteral("open_book_step_%1").arg(step_));
}

double FormStepViewController::fittingHeight(UIView &view)
{
    // The width is held at the table's width, and the target height of 0 asks for the smallest
    // height that fits. The table must already have its width when this is called.
    return view.systemLayoutSizeFitting({detailsTable().bounds().width(), 0}, UILayoutPriorityRequired).height();
}

std::shared_ptr<ResvanaDetail> FormStepViewController::firstEmptyRequiredDetail() const
{
    for (const FormSection &section : sections()) {
        for (const auto &row : section.rows) {
            // Rows that can't be edited are passed over, since the user could not fill them and
            // the form would be stuck.
            if (!row->isOptional() && row->isEditable() && row->text().isEmpty())
                return row;
        }
    }
    return nullptr;
}

// The alert shows the caller's error, not the result of validate(), which runs only for its effect
// on the row.
void FormStepViewController::rejectDetail(const std::shared_ptr<ResvanaDetail> &detail, const Error &error,
                                          const QString &action)
{
    std::ignore = detail->validate(); // marks its row
    showErrorForDetail(error, detail);
    trackValidationError(action, detail->fieldName());
}

void FormStepViewController::trackValidationError(const QString &action, const QString &label)
{
    GoogleAnalyticsHelper::trackEvent(action, "Resvana Process - Validation Error", label);
}
