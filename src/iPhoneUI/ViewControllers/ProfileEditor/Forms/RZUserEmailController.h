/*
 * Declares a form that works on its own copy of an email address and sends it when a button in the
 * footer is tapped.
 */
#pragma once

#include "Platform/Foundation/RequestHandle.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Forms/ProfileItemViewController.h"

class RZUserProfileSwitchField;
class RZUserProfileTextField;

// Adds an email address, or changes or deletes one. An unconfirmed address can only be confirmed or deleted.
class RZUserEmailController : public ProfileItemViewController
{
public:
    // std::nullopt adds an address.
    RZUserEmailController(Editor editor, Palette palette, const std::optional<RZEmailAddress> &address);

    void viewDidAppear(bool animated) override;

private:
    void addButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &) override;
    void updateButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &) override;
    void deleteButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    void addNewAddressFields();
    void addStoredAddressFields();
    void addTypeSwitches();
    void requestConfirmationEmail();

    RZEmailAddress emailAddress_;
    // Null for a stored address, whose text cannot be changed.
    std::shared_ptr<RZUserProfileTextField> emailField_;
    // Exists while a confirmation email is being requested. Separate from the sheet that run()
    // shows.
    std::unique_ptr<RZLoadingSheet> confirmationLoading_;
    // A member because the reply handler uses the form.
    RequestHandle confirmationRequest_;
};
