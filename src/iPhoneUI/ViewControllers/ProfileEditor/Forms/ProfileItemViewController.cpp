/*
 * Shows a table form whose cells are the views of field objects. Subclasses fill the sections and
 * set the button titles before the view loads, because loading connects the fields to the form and
 * builds the footer. A request started with run() shows a loading sheet, and its success closes
 * the form through the block that the owner has set.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Forms/ProfileItemViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Presentation/Forms/KeyboardInset.h"
#include "UI/ProfileFields/Cells/SectionTitles.h"

ProfileItemViewController::ProfileItemViewController(Editor editor, Palette palette, bool isAdding)
    : UITableViewController(UITableViewStyle::Grouped), editor_(std::move(editor)), palette_(std::move(palette)),
      isAdding_(isAdding)
{
    navigationItem(*this).setLeftBarButtonItem(
        barButton("cancel", guarded(this, [this] { dismiss(); }), UIBarButtonItemStyle::Done));
}

void ProfileItemViewController::viewDidLoad()
{
    for (const Section &section : sections_) {
        for (const auto &field : section.fields)
            field->setDelegate(this);
    }
    tableView()->setSeparatorColor(palette_->tableViewSeparatorColor);
    tableView()->setKeyboardDismissMode(UIKeyboardDismissMode::Interactive);
    const auto footer = std::make_shared<RZUserProfileAddUpdateDeleteButtonsFooterView>(isAdding_, buttonTitles_);
    footer->setDelegate(this);
    tableView()->setTableFooterView(footer);
    keyboardInset_ = insetForKeyboard(*tableView());
}

void ProfileItemViewController::viewDidAppear(bool animated)
{
    UITableViewController::viewDidAppear(animated);
    setPreferredContentSize({415, tableView()->contentSize().height()});
}

bool ProfileItemViewController::accessibilityPerformEscape()
{
    dismiss();
    return true;
}

void ProfileItemViewController::dismiss()
{
    // Keeps the form alive until this returns, as the block may drop the last reference to it. The
    // block is taken out before the call, so a second dismissal, such as a request that succeeds
    // after Cancel, does nothing.
    const auto self = shared_from_this();
    if (const auto close = std::exchange(dismissBlock_, nullptr))
        close(*this);
}

bool ProfileItemViewController::asksToSignIn()
{
    // The sign-in screen opens just for an expired session. If this returns true, the caller must
    // stop.
    return editor_->isSignedOut() && open(*this, SignInRoute{});
}

void ProfileItemViewController::run(const QString &message, const Operation &operation,
                                    std::function<void(const Error &)> failed)
{
    // An existing sheet marks a running request, so a second tap on a button is ignored.
    if (loading_)
        return;
    view()->endEditing(true);
    if (asksToSignIn())
        return;
    loading_ = std::make_unique<RZLoadingSheet>(message);
    loading_->show();
    // The sheet goes in both cases, and before dismiss(), which may end the form's life. Nothing
    // after dismiss() may use a member.
    const auto finish = guarded(this, [this](bool isDone) {
        loading_.reset();
        if (!isDone)
            return;
        dismiss();
        announceToAccessibility(translatedStringForTag("pb_profile_changes_saved"));
    });
    // Removes the sheet before the error is reported, so that a message does not compete with it.
    operation([finish, failed = std::move(failed)](const Error &error) {
        finish(!error);
        if (error)
            failed(error);
    });
}

bool ProfileItemViewController::rejects(const Error &error, const char *key)
{
    // One error can list several values: with "number" and "type" in the list, both keys match and
    // "expirationDate" does not.
    return error.is(RZUserProfileEditorErrorDomain, int(ProfileEditorError::InvalidFields))
        && error.details()[RZUserProfileEditorInvalidFieldsKey].toStringList().contains(key);
}

// Table

std::shared_ptr<UITableViewCell> ProfileItemViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                           const IndexPath &path)
{
    // The cell belongs to its field and is not reused for another row, so entered values stay
    // while rows scroll out of sight.
    const auto cell = sections_[size_t(path.section)].fields[size_t(path.row)]->fieldView();
    cell->setPalette(palette_);
    cell->setCellTypeForIndexPath(path, table);
    return cell;
}

QString ProfileItemViewController::tableViewTitleForHeaderInSection(UITableView &, int section)
{
    return sections_[size_t(section)].header;
}

QString ProfileItemViewController::tableViewTitleForFooterInSection(UITableView &, int section)
{
    return sections_[size_t(section)].footer;
}

void ProfileItemViewController::tableViewWillDisplayHeaderView(UITableView &, UIView &header, int)
{
    styleSectionHeader(header, *palette_);
}

void ProfileItemViewController::tableViewWillDisplayFooterView(UITableView &, UIView &footer, int)
{
    styleSectionFooter(footer, *palette_);
}

void ProfileItemViewController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const auto field = sections_[size_t(path.section)].fields[size_t(path.row)];
    field->becomeFirstResponder();
}

// Focus

RZUserProfileFields ProfileItemViewController::allFields() const
{
    // Joins the sections in order, so that Next leads from the last field of one section to the
    // first of the following one.
    RZUserProfileFields fields;
    for (const Section &section : sections_)
        std::ranges::copy(section.fields, std::back_inserter(fields));
    return fields;
}

void ProfileItemViewController::fieldBecameFirstResponder(RZUserProfileField &field)
{
    for (size_t section = 0; section < sections_.size(); ++section) {
        const auto &fields = sections_[section].fields;
        // Finds the field by identity. The first field of the second section gives section 1, row
        // 0.
        const auto found = std::ranges::find(fields, &field, &std::shared_ptr<RZUserProfileField>::get);
        if (found != fields.end())
            scrollToField(field, {int(section), int(found - fields.begin())}, *tableView());
    }
}
