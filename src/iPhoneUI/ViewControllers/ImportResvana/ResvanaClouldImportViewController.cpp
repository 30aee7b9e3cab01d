/*
 * Shows the import form with a caption beside each field and checks the input only when the import
 * is requested. The button and the return key of the PIN field both lead to actionImport(), which
 * either starts the import or shows a message. importDidFinish() then pops the screen on success
 * or explains the error.
 */
#include "iPhoneUI/ViewControllers/ImportResvana/ResvanaClouldImportViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZRoundedRectButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/ViewUtilities/ScreenTraits.h"

ResvanaClouldImportViewController::ResvanaClouldImportViewController()
    : getResvanaButton_(std::make_shared<RZRoundedRectButton>(Qt::white, resvanaBrightBlueColor()))
{
    showTranslation(*this, "import_resvana_header");
}

void ResvanaClouldImportViewController::viewDidLoad()
{
    // Also makes the first call to fieldsDidChange(), so the button starts out disabled while the
    // fields are empty.
    ImportFormController::viewDidLoad();
    tableView()->setBackgroundColor(resvanaNavyBlueColor05());
    tableView()->setScrollEnabled(false);
    tableView()->setRowHeight(50);
    for (const auto &field : {numberField_, pinField_}) {
        // The field becomes a cell's accessory view, which is sized by its own frame, so the frame
        // is set here. Its height matches the row height of 50.
        field->setFrame({0, 0, 130, 50});
        field->setTextAlignment(trailingAlignment(*view()));
    }
    // This event comes from the return key, which moves from the number to the PIN and from there
    // to the import.
    numberField_->on(EditingDidEndOnExit, guarded(this, [this] { pinField_->becomeFirstResponder(); }));
    pinField_->on(EditingDidEndOnExit, guarded(this, [this] { actionImport(); }));
    showTranslation(*getResvanaButton_, "import_resvana_import");
    getResvanaButton_->titleLabel()->setFont(resvanaSubtitle());
    activate({getResvanaButton_->height() == 44});
    getResvanaButton_->onTap(guarded(this, [this] { actionImport(); }));
}

void ResvanaClouldImportViewController::viewDidAppear(bool animated)
{
    ImportFormController::viewDidAppear(animated);
    // Scrolling is off, so on a smaller screen anything under the keyboard could not be scrolled
    // into view. There the keyboard waits until a field is tapped.
    if (iPhone5ScreenOrLarger())
        numberField_->becomeFirstResponder();
}

std::shared_ptr<UITableViewCell>
ResvanaClouldImportViewController::tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const auto cell = std::make_shared<UITableViewCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell->textLabel()->setFont(resvanaBubble());
    cell->textLabel()->setTextColor(resvanaBrightBlueColor01());
    // The choice by row must agree with fieldAt(), or a caption would stand beside the wrong
    // field.
    showTranslation(*cell->textLabel(), path.row == 0 ? "booknumber"_tag : "pincode"_tag);
    cell->setAccessoryView(fieldAt(path));
    return cell;
}

std::shared_ptr<UIView> ResvanaClouldImportViewController::tableViewViewForHeaderInSection(UITableView &, int)
{
    const auto explanation = styledLabel("import_resvana_description"_tag, resvanaBody(), resvanaGrayColor(), 0);
    return withMargins(explanation, {16, 15, 16, 15});
}

std::shared_ptr<UIView> ResvanaClouldImportViewController::tableViewViewForFooterInSection(UITableView &, int)
{
    return withMargins(getResvanaButton_, {16, 15, 16, 15});
}

void ResvanaClouldImportViewController::fieldsDidChange()
{
    // Tests only that both fields have text, so one digit in each is enough; validity is left to
    // actionImport().
    getResvanaButton_->setEnabled(!numberField_->text().isEmpty() && !pinField_->text().isEmpty());
}

void ResvanaClouldImportViewController::actionImport()
{
    // Both texts must pass before anything is sent. If either fails, the fields keep their content
    // and can be corrected.
    if (ResvanaImport::isValidNumber(numberField_->text()) && ResvanaImport::isValidNumber(pinField_->text()))
        importResvana();
    else
        showMessage(translatedStringForTag("invalid_booknumber_or_pincode"));
}

void ResvanaClouldImportViewController::importDidFinish(const Error &error)
{
    if (error) {
        const bool isWrong = ResvanaImport::isWrongNumberOrPin(error);
        // A rejected pair gets the same message as input that fails the check in actionImport();
        // other errors bring their own text.
        const TranslationTag message = isWrong ? "invalid_booknumber_or_pincode"_tag : textFor(error).message;
        showMessage(translatedStringForTag(message), translatedStringForTag("data_error"));
    } else if (const auto navigation = navigationController(*this)) {
        // Without a navigation controller there is nothing to pop, and the screen stays.
        navigation->popViewController(true);
    }
}
