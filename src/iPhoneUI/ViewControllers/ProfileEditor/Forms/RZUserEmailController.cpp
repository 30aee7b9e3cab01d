/*
 * Builds one of three forms: a text field for a new email address, type switches for a confirmed
 * one, or a row that asks for another confirmation email. The fields change emailAddress_, a copy,
 * and nothing reaches the editor until a button in the footer passes that copy on through run().
 * The confirmation email is requested directly from the backend, which leaves the form open.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Forms/RZUserEmailController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Account/RZKResendConfirmationEmailRequestConfig.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/ProfileFields/Fields/RZUserProfileStaticField.h"
#include "UI/ProfileFields/Fields/RZUserProfileSwitchField.h"
#include "UI/ProfileFields/Fields/RZUserProfileTextField.h"

// The server's own message, if it refused the change.
static QString emailMessageFor(const Error &error)
{
    // An error that wraps another is judged by the inner one. If that is no server fault, or has
    // no text, textFor() supplies a general message.
    const QVariant underlying = error.details()["underlyingError"];
    const Error cause = underlying.isValid() ? underlying.value<Error>() : error;
    return isServerFault(cause) && !cause.message().isEmpty() ? cause.message()
                                                              : translatedStringForTag(textFor(cause).message);
}

// Captures the title alone and not the form, because run() may call the result after the form has
// closed.
static std::function<void(const Error &)> showingError(const QString &title)
{
    return [title](const Error &error) { showMessage(emailMessageFor(error), title); };
}

RZUserEmailController::RZUserEmailController(Editor editor, Palette palette,
                                             const std::optional<RZEmailAddress> &address)
    : ProfileItemViewController(std::move(editor), std::move(palette), !address),
      emailAddress_(address.value_or(RZEmailAddress{{}, RZEmailAddress::Unverified}))
{
    setTitle(isAdding() ? translatedStringForTag("email_address_add") : translatedStringForTag("email_address_edit"));
    const QString save = translatedStringForTag("save");
    setButtonTitles({save, save, translatedStringForTag("delete")});
    if (isAdding())
        addNewAddressFields();
    else
        addStoredAddressFields();
}

void RZUserEmailController::addNewAddressFields()
{
    emailField_ = std::make_shared<RZUserProfileTextField>();
    emailField_->setTitle(translatedStringForTag("email_address"));
    emailField_->setKeyboardType(UIKeyboardType::EmailAddress);
    emailField_->inputFieldView().setAutocapitalizationType(UITextAutocapitalizationType::None);
    // Trimming here means that a text of spaces counts as empty, and that outer spaces neither
    // hide a duplicate nor get sent.
    emailField_->setFieldValueChanged(
        guarded(this, [this](const QString &text) { emailAddress_.email = text.trimmed(); }));
    sections() = {{{emailField_}, translatedStringForTag("email_address"), {}}};
}

void RZUserEmailController::addStoredAddressFields()
{
    const auto address = std::make_shared<RZUserProfileStaticField>();
    address->setTitle(emailAddress_.email);
    sections() = {{{address}, translatedStringForTag("email_address"), {}}};
    if (!emailAddress_.unverified())
        return addTypeSwitches();
    const auto verify = std::make_shared<RZUserProfileStaticField>();
    verify->setTitle(translatedStringForTag("email_verify_action"));
    verify->fieldView()->installDisclosureIndicator();
    // Must stay the second section, since tableViewDidSelectRowAtIndexPath() knows this row by
    // section 1.
    sections().push_back(
        {{verify}, translatedStringForTag("email_verify"), translatedStringForTag("email_verify_description")});
}

void RZUserEmailController::addTypeSwitches()
{
    const auto primary = std::make_shared<RZUserProfileSwitchField>();
    primary->setTitle(translatedStringForTag("email_set_primary"));
    primary->setFieldValue(emailAddress_.primary());
    // There is always a primary address, so one is only replaced by choosing another.
    primary->setEditable(!emailAddress_.primary());
    // The switch can be changed just while the address is not primary, so a change means on and
    // the argument is ignored. The field holds this handler, and a strong pointer back to the
    // field would keep it alive forever.
    primary->setFieldValueChanged(guarded(this, [this, field = Weak<RZUserProfileSwitchField>(primary)](bool) {
        emailAddress_.emailType |= RZEmailAddress::Primary;
        field->setEditable(false);
    }));
    const auto business = std::make_shared<RZUserProfileSwitchField>();
    business->setTitle(translatedStringForTag("email_set_business"));
    business->setFieldValue(emailAddress_.business());
    business->setEditable(true);
    business->setFieldValueChanged(guarded(this, [this](bool isOn) {
        // Clears the flag and sets it again if needed, which leaves the other flags alone: Primary
        // with Business becomes Primary when switched off.
        emailAddress_.emailType &= ~unsigned(RZEmailAddress::Business);
        if (isOn)
            emailAddress_.emailType |= RZEmailAddress::Business;
    }));
    sections().push_back({{primary, business},
                          translatedStringForTag("email_primary"),
                          translatedStringForTag("email_primary_description")});
}

void RZUserEmailController::viewDidAppear(bool animated)
{
    ProfileItemViewController::viewDidAppear(animated);
    // Null for a stored address, which has no text to enter. Waits until the view has appeared,
    // because a view outside a window cannot take the focus.
    if (emailField_)
        emailField_->becomeFirstResponder();
}

// Operations

void RZUserEmailController::addButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &)
{
    // The title is a copy, but email refers to the member. The checks below spare a request and
    // leave the form open for a correction.
    const QString title = translatedStringForTag("email_not_added"), &email = emailAddress_.email;
    if (email.isEmpty())
        return showMessage(translatedStringForTag("email_must_contain_characters"), title);
    if (!email.contains('@'))
        return showMessage(translatedStringForTag("email_must_be_formatted"), title);
    // Ignores case, so an address that differs from a stored one in capitals alone is a duplicate.
    if (editor().profile()->allEmails.contains(email, Qt::CaseInsensitive))
        return showMessage(translatedStringForTag("email_already_in_profile", email.toLower()), title);
    run(
        translatedStringForTag("please_wait"),
        [this](auto completion) { editor().addEmailAddress(emailAddress_, completion); }, showingError(title));
}

void RZUserEmailController::updateButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &)
{
    run(
        translatedStringForTag("please_wait"),
        [this](auto completion) { editor().updateEmailAddress(emailAddress_, completion); },
        showingError(translatedStringForTag("email_not_updated")));
}

void RZUserEmailController::deleteButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &)
{
    run(
        translatedStringForTag("please_wait"),
        [this](auto completion) { editor().removeEmailAddress(emailAddress_, completion); },
        showingError(translatedStringForTag("email_not_deleted")));
}

void RZUserEmailController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // Section 1 of a confirmed address holds the switches, so the state is checked too. Those rows
    // and the address itself are left to the base class.
    if (path.section == 1 && emailAddress_.unverified())
        requestConfirmationEmail();
    else
        ProfileItemViewController::tableViewDidSelectRowAtIndexPath(table, path);
}

void RZUserEmailController::requestConfirmationEmail()
{
    // Has a sheet of its own, because run() would close the form on success and announce saved
    // changes, while here the user still has to confirm the address.
    confirmationLoading_ = std::make_unique<RZLoadingSheet>(translatedStringForTag("please_wait"));
    confirmationLoading_->show();
    confirmationRequest_ = backend().send(
        RZKResendConfirmationEmailRequestConfig(emailAddress_.email), [this](const QVariant &, const Error &error) {
            confirmationLoading_.reset();
            showMessage(error ? emailMessageFor(error) : translatedStringForTag("email_please_check_confirmation"),
                        translatedStringForTag("email_verify"));
        });
}
