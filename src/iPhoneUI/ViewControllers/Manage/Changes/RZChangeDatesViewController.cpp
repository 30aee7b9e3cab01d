/*
 * Moves a reservation to other dates in three steps: pick, check, confirm. The picked days live in
 * two members and reach the server twice, first to ask whether they are possible and at what cost,
 * then, after the confirming screen, to make the change with that same cost. The reservation's own
 * dates serve as the old values in the comparison. Success empties the rows, shows where the
 * confirmation was sent, and turns the main button into the way back.
 */
#include "iPhoneUI/ViewControllers/Manage/Changes/RZChangeDatesViewController.h"

#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Managing/ChangeEvents.h"
#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/TextInput/Pickers/UIDatePicker.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Manage/Changes/RZConfirmResvanaChangeViewController.h"

static constexpr const char *datesCategory = "Manage resvana change dates";
static constexpr const char *datesEvent = "native_manage_resvana_request_change_dates";

// The dates are read through manager_, as the parameter has been moved from by then; this needs
// manager_ to be declared before them.
RZChangeDatesViewController::RZChangeDatesViewController(std::shared_ptr<RZRemoteResvanaManager> manager)
    : ReservationChangeScreen("pb_ios_change_dates_button"_tag, datesCategory), manager_(std::move(manager)),
      checkInDate_(manager_->resvana()->checkin), checkOutDate_(manager_->resvana()->checkout)
{
}

void RZChangeDatesViewController::viewDidLoad()
{
    ReservationChangeScreen::viewDidLoad();
    setExplanation("change_dates_subtitle"_tag);
    showMainButton("pb_ios_check_availability"_tag, [this] { checkAvailability(); });
}

std::vector<ReservationChangeScreen::Section> RZChangeDatesViewController::makeSections()
{
    // The outcome text replaces the date rows.
    if (changeHasBeenConfirmed_)
        return {};
    const auto cell = [](TranslationTagArgument name, QDate day) {
        return std::make_shared<RZManageResvanaChangeCell>(translatedStringForTag(name), dayMonthYearText(day));
    };
    return {{nullptr,
             {{cell("pb_ios_change_dates_check_in", checkInDate_), [this] { pickCheckIn(); }},
              {cell("pb_ios_change_dates_check_out", checkOutDate_), [this] { pickCheckOut(); }}}}};
}

void RZChangeDatesViewController::pickCheckIn()
{
    pickDay(translatedStringForTag("pb_ios_select_check_in_date_dialog_title"), checkInDate_, Calendar::today(),
            maxCheckinDate(), [this](QDate day) {
                // Keeps the number of nights, and must come before checkInDate_ changes. From the
                // 10th to the 13th, picking the 20th gives the 23rd; with the two lines swapped
                // the difference would be -7 and check-out would stay on the 13th.
                checkOutDate_ = day.addDays(checkInDate_.daysTo(checkOutDate_));
                checkInDate_ = day;
            });
}

void RZChangeDatesViewController::pickCheckOut()
{
    // The stay has at least one night, so the earliest check-out is the day after check-in.
    pickDay(translatedStringForTag("pb_ios_select_check_out_date_dialog_title"), checkOutDate_, checkInDate_.addDays(1),
            maxCheckoutDate(), [this](QDate day) { checkOutDate_ = day; });
}

void RZChangeDatesViewController::pickDay(const QString &title, QDate day, QDate earliest, QDate latest,
                                          std::function<void(QDate)> picked)
{
    const auto picker = std::make_shared<UIDatePicker>();
    picker->setDatePickerMode(UIDatePickerMode::Date);
    // Days go in as midnight UTC and come out through date(), so the picker has to work in UTC
    // too; another time zone could show a neighbouring day.
    picker->setTimeZone(QTimeZone::utc());
    picker->setMinimumDate(earliest.startOfDay(Qt::UTC));
    picker->setMaximumDate(latest.startOfDay(Qt::UTC));
    picker->setDate(day.startOfDay(Qt::UTC));
    showPickerSheet(title, picker, [=, this, initial = picker->date()](bool isConfirmed) {
        // initial is read back from the picker after setup, so confirming without a new choice
        // does nothing and keeps the rows.
        if (!isConfirmed || picker->date() == initial)
            return;
        picked(picker->date().date());
        reloadRows();
    });
}

void RZChangeDatesViewController::checkAvailability()
{
    showLoading("pb_ios_date_change_checking_availability");
    const auto finish = [this](double newCost, const Error &error) {
        hideLoading();
        if (!error) {
            askToConfirm(newCost);
        } else if (isRefusal(error)) {
            // A refusal means that these dates can't be had, which gets its own message; other
            // errors go to showError.
            showMessage(translatedStringForTag("changedates_nodates_subtitle"),
                        translatedStringForTag("changedates_nodates_title"));
            trackFailure("Selected dates not available");
        } else {
            showError(error);
            GoogleAnalyticsHelper::trackEvent("change dates with no reachability.", datesCategory);
            trackPostResvanaError("PB - Change dates failed", "No Internet connection");
        }
    };
    manager_->checkIfHotelReservationModificationIsAllowed(checkInDate_, checkOutDate_, guarded(this, finish));
}

void RZChangeDatesViewController::askToConfirm(double newCost)
{
    const RZCompletedResvana &resvana = *manager_->resvana();
    const auto price = [&](double amount) { return formatPriceConverted(resvana.hotel->currencyCode, amount); };
    // Both day rows are listed even if only one day changed. The old price comes from
    // latestResvana, unlike the old dates.
    const std::vector<RZConfirmResvanaChangeItem> changes{
        {translatedStringForTag("check_in_times"), weekdayDateText(resvana.checkin), weekdayDateText(checkInDate_)},
        {translatedStringForTag("check_out_times"), weekdayDateText(resvana.checkout), weekdayDateText(checkOutDate_)},
        {translatedStringForTag("pb_ios_price"), price(totalPrice(*manager_->latestResvana())), price(newCost)}};
    // The cost is copied into the callback, so what is sent is the amount that was shown.
    push(std::make_shared<RZConfirmResvanaChangeViewController>(translatedStringForTag("check_in_check_out_times"),
                                                                changes,
                                                                guarded(this, [=, this] { changeDates(newCost); })),
         "mainButtonAction");
}

void RZChangeDatesViewController::changeDates(double confirmedCost)
{
    showLoading("pb_ios_loading_manage_resvana");
    const auto finish = [this](const Error &error) {
        hideLoading();
        if (!error)
            return showConfirmation();
        showChangeFailed(error, "change_dates_price_changed");
        // A price that rose since the check is told apart from other failures.
        trackFailure(hasPriceRisen(error) ? "Price has changed" : "Server returned error");
    };
    manager_->modifyHotelReservation(checkInDate_, checkOutDate_, confirmedCost, guarded(this, finish));
}

void RZChangeDatesViewController::showConfirmation()
{
    const QString email = manager_->resvana()->guest_email;
    // Before reloadRows, which then finds no sections to show.
    changeHasBeenConfirmed_ = true;
    showOutcome(
        [email] { return Explanation{translatedStringForTag("pb_ios_change_dates_confirmation_sent", email), email}; });
    showMainButton("pb_ios_change_dates_back_to_resvana"_tag, [this] { leave(); });
    reloadRows();
    // The confirming screen was pushed on top of this one, so the outcome shows after going back
    // to it.
    returnHere();
    logReservationEvent(datesEvent, *manager_->resvana(), "success");
    GoogleAnalyticsHelper::trackEvent("change dates success", datesCategory);
}

void RZChangeDatesViewController::trackFailure(const QString &reason)
{
    logReservationEvent(datesEvent, *manager_->resvana(), "fail");
    GoogleAnalyticsHelper::trackEvent("change dates failed", datesCategory);
    trackPostResvanaError("PB - Change dates failed", reason);
}
