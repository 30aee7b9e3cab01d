/*
 * Lets the guest pick hours for check-in and check-out and sends both as one request. Each side
 * keeps its choices and the chosen index; a row opens a picker for its side, and the picker
 * reports back through the delegate method, which updates the side that editedSide_ points to. The
 * button is enabled once a chosen hour is other than 0, and success pushes a confirming screen
 * that leads away from here.
 */
#include "iPhoneUI/ViewControllers/Manage/Changes/RZChangeCheckInOutTimesViewController.h"

#include "Core/Managing/ChangeEvents.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestConfirmationViewController.h"

static constexpr const char *timesCategory = "Manage resvana change checkin/checkout";
static constexpr const char *timesEvent = "native_manage_resvana_changed_checkin_checkout_times";

// index is initialised from choices, which works because choices is declared before it.
RZChangeCheckInOutTimesViewController::Side::Side(const HourWindow &standard, const char *analyticsAction)
    : choices(standard, trackVariant("rhpb_ios_cico_screen_hourly_basis") != 0), analyticsAction(analyticsAction),
      index(choices.standardIndex())
{
}

RZChangeCheckInOutTimesViewController::RZChangeCheckInOutTimesViewController(
    std::shared_ptr<RZRemoteResvanaManager> manager, QString roomReservationId, const ReservationChangeInfo &changeInfo)
    : ReservationChangeScreen("pb_ios_check_in_header"_tag, timesCategory), manager_(std::move(manager)),
      roomReservationId_(std::move(roomReservationId)), checkIn_(changeInfo.checkIn, "change checkin"),
      checkOut_(changeInfo.checkOut, "change checkout")
{
}

void RZChangeCheckInOutTimesViewController::viewDidLoad()
{
    ReservationChangeScreen::viewDidLoad();
    setExplanation("pb_ios_request_changes_check_in"_tag);
    showMainButton("submit_request"_tag, [this] { sendRequest(); });
    // Nothing to send yet; pickerViewDidSelectItem enables it.
    mainButton().setEnabled(false);
}

std::vector<ReservationChangeScreen::Section> RZChangeCheckInOutTimesViewController::makeSections()
{
    return {{nullptr,
             {rowFor(checkIn_, "check_in_times", "pb_ios_select_check_in_time_dialog_title"),
              rowFor(checkOut_, "check_out_times", "pb_ios_select_check_out_time_dialog_title")}}};
}

ReservationChangeScreen::Row RZChangeCheckInOutTimesViewController::rowFor(Side &side, TranslationTagArgument name,
                                                                           TranslationTagArgument pickerTitle)
{
    // The action holds a reference to the side, which is a member and so lasts as long as the
    // screen.
    return {
        std::make_shared<RZManageResvanaChangeCell>(translatedStringForTag(name), side.choices.labels()[side.index]),
        [this, &side, pickerTitle] { pickHour(side, translatedStringForTag(pickerTitle)); }};
}

void RZChangeCheckInOutTimesViewController::pickHour(Side &side, const QString &title)
{
    const auto picker = std::make_shared<RZPickerView>();
    picker->setItems(side.choices.labels());
    // With index 0 the picker opens at the standard hour instead of row 0; with index 5 it opens
    // at row 5.
    picker->selectRow(side.index == 0 ? side.choices.standardIndex() : side.index, 0);
    picker->setRzDelegate(this);
    // Set before the sheet is shown, because the selection handler writes through it.
    editedSide_ = &side;
    showPickerSheet(title, picker);
}

void RZChangeCheckInOutTimesViewController::pickerViewDidSelectItem(RZPickerView &, const QString &item, int index)
{
    editedSide_->index = index;
    GoogleAnalyticsHelper::trackEvent(editedSide_->analyticsAction, timesCategory, item);
    // 0 stands for no request on that side, so one side with another hour is enough, and choosing
    // 0 on both disables the button again.
    mainButton().setEnabled(checkIn_.hour() != 0 || checkOut_.hour() != 0);
    reloadRows();
}

void RZChangeCheckInOutTimesViewController::sendRequest()
{
    showLoading("pb_ios_loading_manage_resvana");
    const auto finish = [this](const Error &error) {
        hideLoading();
        logReservationEvent(timesEvent, *manager_->resvana(), error ? "fail" : "success");
        if (!error)
            return showConfirmation();
        // The general alert is for errors that the first call didn't deal with.
        if (!showUnconfirmedRequestAlert(error))
            showChangeFailedAlert();
        GoogleAnalyticsHelper::trackEvent("change checkin/out time failed", timesCategory);
        trackPostResvanaError("PB - Change checkin/out time failed", error);
    };
    // Both hours go along, also when one of them is 0.
    manager_->requestNewCheckInTime(checkIn_.hour(), checkOut_.hour(), roomReservationId_, visit_,
                                    guarded(this, finish));
}

void RZChangeCheckInOutTimesViewController::showConfirmation()
{
    push(std::make_shared<RZSpecialRequestConfirmationViewController>(guarded(this, [this] { leave(); })),
         "showConfirmation");
    trackCustomGoal(1, "rhpb_ios_cico_button_on_manage_resvana");
    GoogleAnalyticsHelper::trackEvent("change checkin/out time success", timesCategory);
}
