/*
 * Edits the guest's name, the number of guests and the smoking preference of one room. Edits
 * collect in members next to the unchanged room_, and each one ends in updateActionButton, which
 * compares the two. The main button asks the server for the price of the change, the confirming
 * screen lists old and new values, and its callback sends the same details with the confirmed
 * price. After success the screen leaves and tells its owner through didChangeResvana_.
 */
#include "iPhoneUI/ViewControllers/Manage/Changes/RZChangeGuestDetailsViewController.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Managing/ChangeEvents.h"
#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UISwitch.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Forms/RZStepper.h"
#include "iPhoneUI/ViewControllers/Manage/Changes/RZConfirmResvanaChangeViewController.h"

static constexpr const char *guestsCategory = "Manage resvana change guest detail";
static constexpr const char *guestsEvent = "native_manage_resvana_change_guest_details";

static QString smokingText(SmokingPreference preference)
{
    switch (preference) {
    case SmokingPreference::Smoking: return translatedStringForTag("smoking");
    case SmokingPreference::NonSmoking: return translatedStringForTag("nonsmoking");
    case SmokingPreference::None: break;
    }
    return translatedStringForTag("no_preference");
}

// Gives the control the name as its label and hides the cell and its label from accessibility, so
// the control is read out with its name and stays operable by itself.
static std::shared_ptr<UITableViewCell> cellWithControl(const QString &name, const std::shared_ptr<UIView> &control)
{
    const auto cell = std::make_shared<RZManageResvanaChangeCell>(name);
    control->setAccessibilityLabel(name);
    cell->setAccessoryView(control);
    cell->setIsAccessibilityElement(false);
    cell->nameLabel().setIsAccessibilityElement(false);
    return cell;
}

RZChangeGuestDetailsViewController::RZChangeGuestDetailsViewController(std::shared_ptr<RZRemoteResvanaManager> manager,
                                                                       std::shared_ptr<const RZRoomReservation> room,
                                                                       std::function<void()> didChangeResvana)
    : ReservationChangeScreen("change_guest_details"_tag, guestsCategory), manager_(std::move(manager)),
      room_(std::move(room)), didChangeResvana_(std::move(didChangeResvana)), numberOfGuests_(room_->numberOfGuests)
{
}

void RZChangeGuestDetailsViewController::viewDidLoad()
{
    ReservationChangeScreen::viewDidLoad();
    setExplanation("pb_ios_request_changes_edit_details"_tag);
    showMainButton("proceed"_tag, [this] { checkChange(); });
    // Sets the button's first state by the same comparison as after each edit.
    updateActionButton();
    GoogleAnalyticsHelper::trackEvent(room_->canChangeSmokingPreference ? "presented with smoking pref"
                                                                        : "presented with NO smoking pref",
                                      guestsCategory);
}

std::vector<ReservationChangeScreen::Section> RZChangeGuestDetailsViewController::makeSections()
{
    Section section{std::make_shared<RZRoomSectionCell>(room_->name), {nameRow(), guestsRow()}};
    // A room that can't change the preference gets no switch, and askToConfirm leaves its line out
    // under the same condition.
    if (room_->canChangeSmokingPreference)
        section.rows.push_back(smokingRow());
    return {section};
}

ReservationChangeScreen::Row RZChangeGuestDetailsViewController::nameRow()
{
    const auto cell =
        std::make_shared<RZManageResvanaChangeCell>(translatedStringForTag("guest_name_details"), guestName());
    cell->valueLabel().setFont(resvanaTitleBold());
    cell->valueLabel().setTextColor(Qt::black);
    // For these reservations the name is shown without an action, so the row doesn't open the
    // editor.
    if (manager_->resvana()->isHotelVeltrano)
        return {cell};
    cell->installDisclosureIndicator();
    return {cell, [this] { editName(); }};
}

ReservationChangeScreen::Row RZChangeGuestDetailsViewController::guestsRow()
{
    const auto stepper = std::make_shared<RZStepper>();
    stepper->setMinValue(1);
    // The booked number stays selectable even above the stated maximum: a maximum of 2 with 3
    // guests booked gives 3. The 1 keeps the upper limit from falling below the lower one.
    stepper->setMaxValue(std::max({room_->maxNumberOfGuests, room_->numberOfGuests, 1}));
    stepper->setValue(numberOfGuests_);
    // The handler lives in the stepper, so it captures the plain pointer; a shared one would keep
    // the stepper alive through itself. The rows needn't be reloaded, since the control already
    // shows the number.
    stepper->on(ValueChanged, guarded(this, [this, stepper = stepper.get()] {
                    numberOfGuests_ = int(stepper->value());
                    GoogleAnalyticsHelper::trackEvent("changed guest count", guestsCategory);
                    updateActionButton();
                }));
    return {cellWithControl(translatedStringForTag("number_of_guests"), stepper)};
}

ReservationChangeScreen::Row RZChangeGuestDetailsViewController::smokingRow()
{
    const auto toggle = std::make_shared<UISwitch>();
    // No preference shows as off, the same as non-smoking.
    toggle->setOn(smokingPreference() == SmokingPreference::Smoking);
    toggle->on(ValueChanged, guarded(this, [this, toggle = toggle.get()] {
                   // Touching the switch chooses one of the two; it offers no way back to None.
                   newSmokingPreference_ = toggle->isOn() ? SmokingPreference::Smoking : SmokingPreference::NonSmoking;
                   GoogleAnalyticsHelper::trackEvent("tap on smoking pref", guestsCategory,
                                                     toggle->isOn() ? "smoking" : "non smoking");
                   updateActionButton();
               }));
    return {cellWithControl(translatedStringForTag("pb_ios_smoking_yes_no"), toggle)};
}

void RZChangeGuestDetailsViewController::editName()
{
    const auto editor = std::make_shared<RZSingleTextFieldViewController>();
    showTranslation(*editor, "guest_name_details");
    editor->setText(guestName());
    editor->setPreferredContentSize(preferredContentSize());
    editor->setDelegate(this);
    push(editor, "editName");
}

void RZChangeGuestDetailsViewController::singleTextFieldViewControllerTextDidChange(RZSingleTextFieldViewController &,
                                                                                    const QString &text)
{
    // Surrounding spaces are dropped, so " Ann " is stored as "Ann". Blank text is stored as a
    // null string, which marks that there is no new name.
    newGuestName_ = text.trimmed().isEmpty() ? QString() : text.trimmed();
    if (!newGuestName_.isNull())
        GoogleAnalyticsHelper::trackEvent("changed guest name", guestsCategory);
    reloadRows();
    updateActionButton();
}

// None in newSmokingPreference_ means that the switch wasn't touched, so the room's own value
// holds.
SmokingPreference RZChangeGuestDetailsViewController::smokingPreference() const
{
    return newSmokingPreference_ == SmokingPreference::None ? room_->smoking() : newSmokingPreference_;
}

RoomGuestDetails RZChangeGuestDetailsViewController::wantedDetails() const
{
    // The number of guests is sent even when unchanged; the smoking preference is filled in just
    // when the switch was used.
    RoomGuestDetails details{newGuestName_, numberOfGuests_};
    if (newSmokingPreference_ != SmokingPreference::None)
        details.smokingPreference = newSmokingPreference_ == SmokingPreference::Smoking ? "smoking" : "non-smoking";
    return details;
}

void RZChangeGuestDetailsViewController::updateActionButton()
{
    // Going back to the old values disables the button. The exception is a room without a
    // preference: switching on and off leaves NonSmoking, which differs from None and counts as a
    // change.
    mainButton().setEnabled(guestName() != room_->guestName || numberOfGuests_ != room_->numberOfGuests
                            || smokingPreference() != room_->smoking());
}

void RZChangeGuestDetailsViewController::checkChange()
{
    showLoading("pb_ios_loading_manage_resvana");
    const auto finish = [this](const RZRemoteResvanaManager::PriceChange &price, const Error &error) {
        hideLoading();
        if (!error)
            return askToConfirm(price);
        // The server refused this change, so sending it again unaltered is pointless; after other
        // errors the button isn't disabled here.
        if (isRefusal(error)) {
            mainButton().setEnabled(false); // until the next edit
            showMessage({}, translatedStringForTag("pb_ios_guest_detail_change_impossible_title"));
        } else {
            showError(error);
        }
        logReservationEvent(guestsEvent, *manager_->resvana(), "can't modify");
        GoogleAnalyticsHelper::trackEvent("Try to modify immutable details", guestsCategory);
        trackPostResvanaError("PB - Cannot modify immutable guest details");
    };
    manager_->checkIfHotelReservationModificationIsAllowed(*room_, wantedDetails(), guarded(this, finish));
}

void RZChangeGuestDetailsViewController::askToConfirm(const RZRemoteResvanaManager::PriceChange &price)
{
    std::vector<RZConfirmResvanaChangeItem> changes{
        {translatedStringForTag("guest_name_details"), room_->guestName, guestName()},
        {translatedStringForTag("number_of_guests"), QString::number(room_->numberOfGuests),
         QString::number(numberOfGuests_)}};
    if (room_->canChangeSmokingPreference) {
        changes.push_back({translatedStringForTag("ios_confirm_changes_smoking_preference"),
                           smokingText(room_->smoking()), smokingText(smokingPreference())});
    }
    const QString oldPrice = formatPriceConverted(price.currency, price.oldPrice);
    // Compares the formatted texts, so a difference that the format doesn't show adds no row.
    if (const QString newPrice = formatPriceConverted(price.currency, price.newPrice); newPrice != oldPrice)
        changes.push_back({translatedStringForTag("pb_ios_price"), oldPrice, newPrice});

    // The callback keeps price.newPrice itself, not its text, and that is sent as the confirmed
    // price.
    push(std::make_shared<RZConfirmResvanaChangeViewController>(
             translatedStringForTag("pb_ios_change_guest_details_title"), changes,
             guarded(this, [this, confirmed = price.newPrice] { changeRoom(confirmed); })),
         "mainButtonAction");
}

void RZChangeGuestDetailsViewController::changeRoom(double confirmedPrice)
{
    showLoading("pb_ios_loading_manage_resvana");
    const auto finish = [this](const Error &error) {
        hideLoading();
        logReservationEvent(guestsEvent, *manager_->resvana(), error ? "fail" : "success");
        // A failure returns before leave(), so the edits are kept and didChangeResvana_ isn't
        // called.
        if (error)
            return showChangeFailed(error, "change_guests_price_changed");
        leave();
        didChangeResvana_();
        // This screen shows no outcome text, so the announcement is how VoiceOver users hear of
        // the success.
        announceToAccessibility(translatedStringForTag("pb_profile_changes_saved"));
        GoogleAnalyticsHelper::trackEvent("change guest details sucessfule", guestsCategory);
    };
    // Builds the details anew from the same members that checkChange used, so these must not
    // change between the two calls.
    manager_->modifyRoomReservation(*room_, wantedDetails(), confirmedPrice, guarded(this, finish));
}
