/*
 * Edits a private copy of the shuttle details and writes it to the shared request only on
 * submission, so leaving early changes nothing there. A row opens a picker or a text editor, whose
 * result goes into the selected fields and then through reloadData, which refreshes the rows and
 * decides whether the button can be pressed. The airport is either an index into the request's
 * list or, at the index just past its end, a name typed by the user.
 */
#include "iPhoneUI/ViewControllers/Manage/Freebies/RZSpecialRequestsForAirportViewController.h"

#include "Core/Localization/DisplayFormat.h"
#include "Platform/TextInput/Pickers/UIDatePicker.h"

RZSpecialRequestsForAirportViewController::RZSpecialRequestsForAirportViewController(
    std::shared_ptr<RZSpecialRequestAirportShuttle> request, QDate checkin, std::function<void()> wasPrepared)
    : ReservationChangeScreen("pb_lumaro_freebie_requests_airport_shuttle"_tag), request_(std::move(request)),
      checkin_(checkin), wasPrepared_(std::move(wasPrepared))
{
    // Without stored details the fields stay empty. Stored details hold the airport as plain text,
    // so it is restored as a custom name: with 3 listed airports the index becomes 3, the entry
    // for another airport.
    if (!request_->hasDetails())
        return;
    selectedAirportIndex_ = request_->airports.size();
    customAirportName_ = request_->airport;
    selectedFlightNumber_ = request_->flightNumber;
    selectedArrivalTime_ = request_->arrivalTime;
}

void RZSpecialRequestsForAirportViewController::viewDidLoad()
{
    ReservationChangeScreen::viewDidLoad();
    setExplanation("pb_lumaro_freebie_requests_airport_shuttle_description"_tag);
    if (!request_->requested)
        showMainButton("submit_request"_tag, [this] { submitRequest(); });
    reloadData();
}

const RZSRAirport *RZSpecialRequestsForAirportViewController::selectedAirport() const
{
    // Covers both cases without a listed airport: no choice yet, and the index equal to the list's
    // size. The pointer refers into the request's list, so it is for immediate use.
    const bool isListed = selectedAirportIndex_ && *selectedAirportIndex_ < request_->airports.size();
    return isListed ? &request_->airports[*selectedAirportIndex_] : nullptr;
}

std::vector<ReservationChangeScreen::Section> RZSpecialRequestsForAirportViewController::makeSections()
{
    const QString airport = selectedAirport() ? selectedAirport()->name : customAirportName_;
    // Formatted in UTC, the zone the picker works in, so the device's time zone can't shift the
    // time the user chose.
    const QString arrival = selectedArrivalTime_.isValid()
        ? inDisplayFormat(selectedArrivalTime_, DisplayFormat::EEEdMMMyjmm, dateStyleWeekdayDateTime, QTimeZone::utc())
        : QString();
    const auto editFlightNumber = [this] {
        editText(selectedFlightNumber_, "pb_lumaro_enter_flight_number", "pb_lumaro_flight_number");
    };
    return {{nullptr,
             {rowFor("pb_lumaro_airport_name", airport, [this] { pickAirport(); }),
              rowFor("pb_lumaro_flight_number", selectedFlightNumber_, editFlightNumber),
              rowFor("pb_lumaro_flight_arrival_time", arrival, [this] { pickArrivalTime(); })}}};
}

ReservationChangeScreen::Row RZSpecialRequestsForAirportViewController::rowFor(TranslationTagArgument name,
                                                                               const QString &value,
                                                                               std::function<void()> edit) const
{
    const QString shown = value.isEmpty() ? translatedStringForTag("pb_lumaro_select_option") : value;
    // The requested flag is read when the row is built. A row without an action can't be edited.
    return {std::make_shared<RZManageResvanaChangeCell>(translatedStringForTag(name), shown),
            request_->requested ? nullptr : std::move(edit)};
}

void RZSpecialRequestsForAirportViewController::pickAirport()
{
    // A picker with a single entry can't be turned, so it would never report a choice.
    if (request_->airports.empty())
        return editCustomAirport();
    QStringList names;
    for (const RZSRAirport &airport : request_->airports)
        names << airport.localisedName;
    const auto picker = std::make_shared<RZPickerView>();
    // The extra entry comes last, so its row number equals the number of airports, and picker rows
    // and airport indexes match without conversion.
    picker->setItems(names << translatedStringForTag("pb_lumaro_other_airport"));
    picker->selectRow(int(selectedAirportIndex_.value_or(0)), 0);
    picker->setRzDelegate(this);
    showPickerSheet(translatedStringForTag("pb_lumaro_select_airport"), picker, [this](bool isConfirmed) {
        // Confirming without turning the picker accepts the row it opened on, which is row 0 if
        // nothing was chosen before.
        if (isConfirmed) // the picker reports only changes
            selectAirport(selectedAirportIndex_.value_or(0));
    });
}

void RZSpecialRequestsForAirportViewController::pickerViewDidSelectItem(RZPickerView &, const QString &, int index)
{
    // The entry for another airport needs typed text, so the sheet is dismissed before
    // selectAirport opens the editor.
    if (size_t(index) == request_->airports.size())
        dismissPickerSheet(true);
    selectAirport(size_t(index));
}

void RZSpecialRequestsForAirportViewController::selectAirport(size_t index)
{
    selectedAirportIndex_ = index;
    reloadData();
    if (!selectedAirport())
        editCustomAirport();
}

void RZSpecialRequestsForAirportViewController::editCustomAirport()
{
    editText(customAirportName_, "pb_lumaro_enter_airport_name", "pb_lumaro_airport_name");
}

void RZSpecialRequestsForAirportViewController::editText(QString &text, TranslationTagArgument title,
                                                         TranslationTagArgument placeholder)
{
    const auto editor = std::make_shared<RZSingleTextFieldViewController>();
    editor->setTitle(translatedStringForTag(title));
    editor->setPlaceholderText(translatedStringForTag(placeholder));
    editor->setText(text);
    editor->setPreferredContentSize(preferredContentSize());
    editor->setDelegate(this);
    // Remembers which member the editor's text belongs to, since one delegate method serves both
    // the airport and the flight number. The pointer outlives this call, so `text` has to be a
    // member and not a local.
    editedText_ = &text;
    push(editor, "editText");
}

void RZSpecialRequestsForAirportViewController::singleTextFieldViewControllerTextDidChange(
    RZSingleTextFieldViewController &, const QString &text)
{
    // Empty text is ignored, so clearing the editor keeps the last text that wasn't empty.
    if (!text.isEmpty())
        *editedText_ = text;
    reloadData();
}

void RZSpecialRequestsForAirportViewController::pickArrivalTime()
{
    const auto picker = std::make_shared<UIDatePicker>();
    picker->setTimeZone(QTimeZone::utc());
    // Spans three whole days: for a check-in on 10 June, from the start of 9 June to the end of 11
    // June. Without an earlier choice the picker opens at noon on 10 June.
    picker->setMinimumDate(checkin_.addDays(-1).startOfDay(Qt::UTC));
    picker->setMaximumDate(checkin_.addDays(1).endOfDay(Qt::UTC));
    picker->setDate(selectedArrivalTime_.isValid() ? selectedArrivalTime_ : QDateTime(checkin_, {12, 0}, Qt::UTC));
    const auto dateDidChange = guarded(this, [this, picker = picker.get()] {
        selectedArrivalTime_ = picker->date();
        reloadData();
    });
    picker->on(ValueChanged, dateDidChange);
    // The result is ignored on purpose of the callback's signature: closing the sheet in either
    // way stores the date shown, so an untouched picker still yields its initial time.
    showPickerSheet(translatedStringForTag("pb_lumaro_select_time_of_arrival"), picker,
                    [dateDidChange](bool) { dateDidChange(); });
}

void RZSpecialRequestsForAirportViewController::reloadData()
{
    const bool haveAirportInput = selectedAirport() || !customAirportName_.isEmpty();
    mainButton().setEnabled(haveAirportInput && !selectedFlightNumber_.isEmpty() && selectedArrivalTime_.isValid());
    reloadRows();
}

void RZSpecialRequestsForAirportViewController::submitRequest()
{
    // The request gets the English name of a listed airport, whatever language the picker showed.
    // A custom name is passed on as typed.
    request_->airport = selectedAirport() ? selectedAirport()->englishName : customAirportName_;
    request_->flightNumber = selectedFlightNumber_;
    request_->arrivalTime = selectedArrivalTime_;
    // Runs after the fields above are filled, because the callback may read them from the shared
    // request.
    wasPrepared_();
    leave();
}
