#pragma once

#include "Core/DataModel/References/CreditCardType.h"
#include "UI/Presentation/Forms/OptionsPickerView.h"
#include "UI/ReservationForm/Pickers/ResvanaDetailPicker.h"

// A wheel of the card types that a reservation accepts.
class CCTypePicker : public OptionsPickerView, public ResvanaDetailPicker
{
public:
    using OptionsPickerView::OptionsPickerView;

    // Each type's name by its ID.
    static std::vector<Option> optionsForCreditCardTypes(const CreditCardTypes &types);

    const CreditCardTypes &ccTypes() const { return ccTypes_; }
    // Selects the first type.
    void setCcTypes(CreditCardTypes types);
    // Null without types.
    std::shared_ptr<const CreditCardType> selectedCard() const { return typeWithID(selectedOption().toLongLong()); }
    // Ignored if the type isn't listed.
    void setSelectedCard(const CreditCardType &type);

    void updatePickerFromResvanaDetail(ResvanaDetailBase &detail) override;
    void updateResvanaDetailFromPicker(ResvanaDetailBase &detail) const override;

private:
    std::shared_ptr<const CreditCardType> typeWithID(qint64 id) const;
    void pickerViewDidSelectRow(UIPickerView &picker, int row, int component) override;

    CreditCardTypes ccTypes_;
    Weak<ResvanaDetailBase> currentDetail_;
};
