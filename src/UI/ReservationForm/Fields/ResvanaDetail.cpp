/*
 * Joins one field of the reservation form to its text field, picker or switch. The constructor
 * builds the controls that the type calls for and, where the user's defaults are in use, fills the
 * field in and remembers its value after editing. Switches pass through switchDidChange, which
 * writes to the stay and, for some types, posts a notification or tracks the choice. Texts set by
 * code post the same end-of-editing notification that the field itself listens to, so both ways of
 * filling it in share one path.
 */
#include "UI/ReservationForm/Fields/ResvanaDetail.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ReservationForm/Fields/FieldKeyboard.h"
#include "UI/ReservationForm/Pickers/ExpiryDatePicker.h"

ResvanaDetail::ResvanaDetail(Definition definition, std::shared_ptr<Resvana> stay)
    : ResvanaDetailBase(std::move(definition), std::move(stay)),
      textField_(std::make_shared<RZFloatingPlaceholderTextFieldWithAutocomplete>(QRectF(10, 20, 300, 29))),
      pickerView_(makePickerForType(type()))
{
    // This runs for switch types too, because their text field still holds the placeholder and a
    // text.
    setUpTextField();
    if (isSwitchType(type()))
        setUpSwitch();
    if (useUserDefaults()) {
        // Only this text field's notification is observed. setText posts it as well, so values set
        // by code are remembered like typed ones.
        endOfEditing_ = NotificationCenter::observe(UITextFieldTextDidEndEditingNotification, textField_.get(),
                                                    [this](const Notification &) { textFieldDidEndEditing(); });
        setDefaults();
    }
}

std::shared_ptr<ResvanaDetail> ResvanaDetail::resvanaDetailAddonForRoom(const std::shared_ptr<const RZRoomBlock> &room,
                                                                        size_t index, const RoomAddon &addon,
                                                                        const std::shared_ptr<Resvana> &stay)
{
    auto detail = std::make_shared<ResvanaDetail>(Definition::textRow(addon.label, ResvanaDetailType::Addon), stay);
    // The switch has no effect until the add-on is set.
    if (const BookedRoomInstance *booked = stay->bookedRoomInstanceForRoom(*room, index))
        detail->setOn(booked->activeAddonIdentifiers.contains(addon.ID));
    detail->room = room;
    detail->roomIndex = index;
    detail->addon = addon;
    return detail;
}

void ResvanaDetail::setUpTextField()
{
    textField_->setTextAlignment(naturalTextAlignment());
    textField_->setFont(resvanaSubtitle());
    textField_->setTextColor(resvanaNavyBlueColor());
    textField_->setFloatingLabelInactiveTextColor(resvanaNavyBlueColor02());
    textField_->setFloatingLabelActiveTextColor(resvanaBrightBlueColor());
    textField_->setReturnKeyType(UIReturnKeyType::Done);
    // A picked value is changed on the wheel, so only typed text gets a clear button.
    textField_->setClearButtonMode(pickerView_ ? UITextFieldViewMode::Never : UITextFieldViewMode::WhileEditing);
    // Null for types without a picker, which leaves them the ordinary keyboard.
    textField_->setInputView(pickerView_);
    textField_->setUserInteractionEnabled(isKeyboardType(type()));
    textField_->setIsAccessibilityElement(isKeyboardType(type())); // otherwise its row is one
    setUpKeyboardForType(*textField_, type());
    updateTitle();
}

void ResvanaDetail::setUpSwitch()
{
    // The field's name describes the room's policy, which doesn't read as a yes or no question.
    if (type() == ResvanaDetailType::SmokingPreference)
        setTitle(translatedStringForTag("prefer_smoking_room"));
    onOffSwitch_ = std::make_shared<SwitchControl>();
    onOffSwitch_->yesNoSwitch()->setAccessibilityLabel(title());
    // Set before the handler is attached, so the starting value isn't written back to the stay or
    // tracked as a choice.
    onOffSwitch_->setOn(isInitiallyOn());
    onOffSwitch_->setValueChangedHandler(
        guarded(this, [this](SwitchControl &control) { switchDidChange(control.isOn()); }));
    // So that a switch never counts as empty.
    textField_->setText("switch");
}

// Reads the starting state from the stay, the counterpart of what switchDidChange writes. Add-ons
// begin as off here, and resvanaDetailAddonForRoom then applies the room's choice.
bool ResvanaDetail::isInitiallyOn() const
{
    switch (type()) {
    case ResvanaDetailType::SaveCard: return saveCC(*stay());
    case ResvanaDetailType::BusinessCard: return orEmpty(stay()->creditCard).businessCreditCard;
    case ResvanaDetailType::RequestInvoice: return stay()->requestInvoice;
    case ResvanaDetailType::RequestPreTripEmail: return stay()->requestPreTripEmail;
    case ResvanaDetailType::TravelGuideTickbox: return stay()->wantsTravelGuide;
    default: return false;
    }
}

void ResvanaDetail::setTitle(const QString &title)
{
    ResvanaDetailBase::setTitle(title);
    updateTitle();
}

// Writes straight to the text field instead of through setText, because a new language is no edit:
// it must not post the end of editing. An empty field stays empty, even if the stay has a country
// or an expiry date to show.
void ResvanaDetail::updateTexts()
{
    updateTitle();
    if (text().isEmpty())
        return;
    const QDate expiry = orEmpty(stay()->creditCard).expirationDate;
    if (type() == ResvanaDetailType::Country && countryCode())
        textField_->setText(countryCode().name());
    else if (type() == ResvanaDetailType::ExpiryDate && expiry.isValid())
        textField_->setText(ExpiryDatePicker::formatDate(expiry));
}

// Only the placeholder carries the optional mark; the accessibility labels use the plain title.
// The first call comes from setUpTextField, before a switch exists, hence the check.
void ResvanaDetail::updateTitle()
{
    textField_->setPlaceholder(titleWithOptionalMark());
    if (onOffSwitch_)
        onOffSwitch_->yesNoSwitch()->setAccessibilityLabel(title());
    if (pickerView_)
        pickerView_->setAccessibilityLabel(title());
}

void ResvanaDetail::setText(const QString &text)
{
    // An unchanged text posts nothing, so setting the same value twice has no further effect.
    if (text == textField_->text())
        return;
    textField_->setText(text);
    // Skipped if the stored code already has this name, so a code that was just chosen isn't
    // looked up again from its name.
    if (type() == ResvanaDetailType::Country && text != countryCode().name())
        storeCountryCode(CountryCode::withName(text));
    // Posted last, so that observers read the new text and country.
    NotificationCenter::post(UITextFieldTextDidEndEditingNotification, textField_.get());
}

// Replaces the typed text with its cleaned form before remembering it. The rewrite is announced as
// a change and not as another end of editing, which would call this method again.
void ResvanaDetail::textFieldDidEndEditing()
{
    if (const QString cleaned = text(); cleaned != textField_->text()) {
        textField_->setText(cleaned);
        NotificationCenter::post(UITextFieldTextDidChangeNotification, textField_.get());
    }
    rememberValue();
}

// Does nothing for a field without a switch.
void ResvanaDetail::setOn(bool isOn)
{
    if (onOffSwitch_)
        onOffSwitch_->setOn(isOn);
}

// The stay is changed before any notification goes out, so observers that read it get the new
// value. Only the invoice and add-on switches post one, the latter in setAddonActive.
void ResvanaDetail::switchDidChange(bool isOn)
{
    using enum ResvanaDetailType;
    switch (type()) {
    case SmokingPreference:
        setSmokingPreference(isOn ? ::SmokingPreference::Smoking : ::SmokingPreference::NonSmoking);
        break;
    case Addon: setAddonActive(isOn); break;
    case SaveCard: setSaveCC(*stay(), isOn); break;
    case BusinessCard: editableCreditCard(*stay()).businessCreditCard = isOn; break;
    case RequestInvoice:
        stay()->requestInvoice = isOn;
        NotificationCenter::post(ResvanaDetailNotificationRequestInvoiceUpdated);
        break;
    case RequestPreTripEmail: stay()->requestPreTripEmail = isOn; break;
    case TravelGuideTickbox:
        stay()->wantsTravelGuide = isOn;
        EventLog::skrell("ios_guides_info_in_bp_iphone_switch",
                         QVariantMap{{"switch_status", isOn ? "enabled" : "disabled"}});
        break;
    default: break;
    }
}

// Ignored if the field has no booked room.
void ResvanaDetail::setSmokingPreference(SmokingPreference preference)
{
    if (BookedRoomInstance *booked = bookedRoom())
        booked->smokingPreference = preference;
}

void ResvanaDetail::setAddonActive(bool isActive)
{
    // True while resvanaDetailAddonForRoom sets the starting state, as it assigns the room and
    // add-on only afterwards. Restoring a choice therefore neither activates the add-on again nor
    // counts as a goal.
    if (!room || !addon)
        return;
    if (isActive)
        stay()->activateAddonWithId(addon->ID, *room, roomIndex);
    else
        stay()->deactivateAddonWithId(addon->ID, *room, roomIndex);
    trackPredefinedGoal(isActive ? "mobile_user_adds_addon" : "mobile_user_removes_addon");
    NotificationCenter::post(ResvanaDetailNotificationAddonUpdated);
}
