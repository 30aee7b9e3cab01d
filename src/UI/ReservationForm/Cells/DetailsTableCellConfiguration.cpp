/*
 * Turns a form field into the contents of a cell. The field's type selects the title style and the
 * accessory from two tables, then the texts are filled in, and last a single branch attaches the
 * field's control and sets what assistive technology reads. The controls belong to the field and
 * the cell just hosts them. No branch removes a control or image left by an earlier field, which
 * is why a cell must stay with the same one.
 */
#include "UI/ReservationForm/Cells/DetailsTableCellConfiguration.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/FocusNavigation.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/CreditCardImages.h"

namespace {

// The defaults let most cases name just a font.
struct TitleStyle
{
    UIFont font;
    QColor color = resvanaNavyBlueColor();
    TextAlignment alignment = TextAlignment::Natural;
};

TitleStyle titleStyleFor(ResvanaDetailType type)
{
    using enum ResvanaDetailType;
    switch (type) {
    case Notice:
    case SecureZone: return {resvanaBodyBold(), resvanaNavyBlueColor03()};
    case SmokingPreference: return {resvanaHeader2(), resvanaBrightBlueColor()};
    case SaveCard:
    case BusinessCard: return {resvanaBodySmallerLight()};
    case RequestInvoice:
    case RequestPreTripEmail:
    case TravelGuideTickbox:
    case PaymentScheduleTitle: return {resvanaBodyMedium()};
    case StoredCard: return {resvanaBoldSmallerLight(), resvanaGrayColor01()};
    case FreeCancellation: return {resvanaHeader2(), resvanaGreenColor()};
    case ExtraBedMessage: return {resvanaSystemFourteen(), resvanaNavyBlueColor03(), TextAlignment::Center};
    case PaymentScheduleNotice: return {resvanaBody(), resvanaGrayColor()};
    case BusinessReassurance: return {resvanaBodyMedium(), resvanaGreenColor()};
    // Types without a case of their own get the plain body style.
    default: return {resvanaBody()};
    }
}

UITableViewCellAccessoryType accessoryFor(ResvanaDetailType type)
{
    using enum ResvanaDetailType;
    switch (type) {
    case Link:
    case RoomConditions:
    case StoredCard: return UITableViewCellAccessoryType::DisclosureIndicator;
    case SecureZone:
    case CVC:
    case Phone:
    case Email: return UITableViewCellAccessoryType::DetailButton;
    default: return UITableViewCellAccessoryType::None;
    }
}

// Free cancellation shows its own text. Other types show the price of an add-on, which depends on
// the guests of the booked room and the nights of the stay, so without an add-on or a booked room
// the description is empty.
QString descriptionOf(const ResvanaDetail &detail)
{
    if (detail.type() == ResvanaDetailType::FreeCancellation)
        return detail.text();
    const BookedRoomInstance *booked = detail.bookedRoom();
    if (!detail.addon || !booked)
        return {};
    return detail.addon->priceStringWithNumberOfGuests(booked->numberOfGuests, detail.stay()->numberOfNights());
}

void showTexts(DetailsTableCell &cell, const ResvanaDetail &detail)
{
    const TitleStyle style = titleStyleFor(detail.type());
    cell.titleLabel()->setFont(style.font);
    cell.titleLabel()->setTextColor(style.color);
    cell.titleLabel()->setTextAlignment(style.alignment);
    cell.titleLabel()->setText(detail.title());
    const QString description = descriptionOf(detail);
    showOrHide(*cell.descriptionLabel(), description);
    // Pickers replace this value later with their chosen text.
    cell.setAccessibilityValue(description);
}

// Must run after showTexts, whose title it overwrites with the masked number.
void showStoredCard(DetailsTableCell &cell, const CreditCard &card)
{
    cell.titleLabel()->setText(card.maskedNumber());
    cell.customImageView()->setImage(cardImage(card));
}

} // namespace

void configureDetailsCell(DetailsTableCell &cell, const ResvanaDetail &detail,
                          const Weak<UITextFieldDelegate> &textFieldDelegate)
{
    const ResvanaDetailType type = detail.type();
    const UITableViewCellAccessoryType accessory = accessoryFor(type);
    // A disclosure indicator marks a row that opens something, so it is the one accessory that
    // gets a visible selection. Rows with a detail button, such as the phone number, do not.
    const bool leadsOn = accessory == UITableViewCellAccessoryType::DisclosureIndicator;
    cell.setAccessoryType(accessory);
    cell.setSelectionStyle(leadsOn ? UITableViewCellSelectionStyle::Blue : UITableViewCellSelectionStyle::None);
    cell.setAccessibilityIdentifier(detail.fieldName());
    // Set both ways, since the cell has the button for every type.
    cell.btnSmokingInfo()->setHidden(type != ResvanaDetailType::SmokingPreference);
    showTexts(cell, detail);

    // The first match wins: a stored card gets no control here, and a field with a switch shows it
    // whatever its type is.
    if (type == ResvanaDetailType::StoredCard) {
        showStoredCard(cell, orEmpty(detail.stay()->creditCard));
    } else if (detail.onOffSwitch()) {
        cell.setCustomContentView(detail.onOffSwitch());
    } else if (isKeyboardType(type)) {
        // The delegate is set for fields typed on the keyboard; the fields of pickers and bed
        // selection are attached without it.
        detail.textField()->setDelegate(textFieldDelegate);
        cell.setCustomContentView(detail.textField());
    } else if (isPickerType(type) || type == ResvanaDetailType::BedSelection) {
        cell.setCustomContentView(detail.textField());
        cell.setAccessibilityValue(detail.text());
        // These rows hold a text field but act as buttons. Bed selection lacks the picker trait
        // unless its type also counts as a picker.
        cell.setAccessibilityTraits(TraitButton | (isPickerType(type) ? TraitPickerRow : TraitNone));
    } else if (!leadsOn) {
        // What is left is a row without a control, such as a notice. If it leads on, it is not
        // marked as static text.
        cell.setAccessibilityTraits(TraitStaticText);
    }
    // The texts, image and hidden flags may have changed without a new content view, so the layout
    // is requested here too.
    cell.setNeedsLayout();
}
