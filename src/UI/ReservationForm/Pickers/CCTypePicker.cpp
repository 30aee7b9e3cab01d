/*
 * Lists the card types a reservation supports and keeps the chosen one in step with its credit
 * card. Connecting a field loads the types and the present choice; each later pick goes to the
 * card and then to the field.
 */
#include "UI/ReservationForm/Pickers/CCTypePicker.h"

#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Reserving/ResvanaPayments.h"

std::vector<OptionsPickerView::Option> CCTypePicker::optionsForCreditCardTypes(const CreditCardTypes &types)
{
    std::vector<Option> options;
    for (const auto &type : types)
        options.push_back({type->ID(), type->string()});
    return options;
}

void CCTypePicker::setCcTypes(CreditCardTypes types)
{
    ccTypes_ = std::move(types);
    setOptions(optionsForCreditCardTypes(ccTypes_));
    // An empty list has no front element.
    if (!ccTypes_.empty())
        setSelectedCard(*ccTypes_.front());
}

std::shared_ptr<const CreditCardType> CCTypePicker::typeWithID(qint64 id) const
{
    const auto found = std::ranges::find(ccTypes_, id, &CreditCardType::ID);
    return found == ccTypes_.end() ? nullptr : *found;
}

void CCTypePicker::setSelectedCard(const CreditCardType &type)
{
    if (typeWithID(type.ID()))
        setSelectedOption(type.ID());
}

void CCTypePicker::updatePickerFromResvanaDetail(ResvanaDetailBase &detail)
{
    setCcTypes(supportedCreditCardTypes(*detail.stay()));
    // Must follow setCcTypes, which selects the first type. A card type that is no longer
    // supported leaves that first one selected.
    if (const auto &type = orEmpty(detail.stay()->creditCard).type)
        setSelectedCard(*type);
    currentDetail_ = &detail;
}

void CCTypePicker::updateResvanaDetailFromPicker(ResvanaDetailBase &detail) const
{
    const auto type = selectedCard();
    if (!type)
        return;
    // Stored before setText, which can notify observers that editing has ended.
    editableCreditCard(*detail.stay()).type = type;
    detail.setText(type->string());
}

void CCTypePicker::pickerViewDidSelectRow(UIPickerView &picker, int row, int component)
{
    // Comes first, because selectedCard() reads the selection that the base class keeps.
    OptionsPickerView::pickerViewDidSelectRow(picker, row, component);
    if (currentDetail_)
        updateResvanaDetailFromPicker(*currentDetail_.get());
}
