#pragma once

#include "iPhoneUI/ViewControllers/ProfileEditor/Forms/ProfileItemViewController.h"

class RZUserProfileCreditCardExpireDateField;
class RZUserProfileOptionsField;
class RZUserProfileSwitchField;
class RZUserProfileTextField;

// Stores a new card, or changes the expiry date or the purpose of a stored one, or deletes it.
class RZUserProfileAddCCViewController : public ProfileItemViewController
{
public:
    // Null adds a card, by default for business or for personal use.
    RZUserProfileAddCCViewController(Editor editor, Palette palette, const std::shared_ptr<const CreditCard> &card,
                                     bool addsBusinessCard);

private:
    void fieldBecameFirstResponder(RZUserProfileField &field) override;
    void addButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &) override;
    void updateButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &) override;
    void deleteButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &) override;

    RZUserProfileFields makeNewCardFields();
    RZUserProfileFields makeStoredCardFields() const;
    CreditCard cardFromFields() const;
    void updateBusinessStatus();

    std::shared_ptr<CreditCard> card_; // a copy of the stored card
    std::shared_ptr<RZUserProfileTextField> number_, holder_;
    std::shared_ptr<RZUserProfileOptionsField> type_;
    const std::shared_ptr<RZUserProfileCreditCardExpireDateField> expiry_;
    const std::shared_ptr<RZUserProfileSwitchField> business_;
    std::unique_ptr<RZLoadingSheet> businessLoading_;
};
