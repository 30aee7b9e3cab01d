/*
 * Shows the import form and limits its input during typing. A change first passes
 * textFieldShouldChangeCharactersInRange(), then the clean-up of the base class, and then
 * fieldsDidChange(), which opens or blocks the button. The button, or Return in the PIN field,
 * starts the import, and importDidFinish() closes the form, shows the error or asks for the PIN
 * again.
 */
#include "iPhoneUI/ViewControllers/ImportResvana/RKCImportTableViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/ViewUtilities/ScreenTraits.h"

namespace {

struct DigitCount
{
    qsizetype minimum, maximum;
};

// The maximum is enforced on each change, while the minimum only holds back the button.
constexpr DigitCount numberDigits{9, 18}, pinDigits{4, 8};

} // namespace

RKCImportTableViewController::RKCImportTableViewController() : buttonImport_(std::make_shared<RUIButton>())
{
    showTranslation(*this, "import");
}

void RKCImportTableViewController::viewDidLoad()
{
    ImportFormController::viewDidLoad();
    tableView()->setKeyboardDismissMode(UIKeyboardDismissMode::OnDrag);
    tableView()->setRowHeight(iPhone5ScreenOrLarger() ? 58 : 38);
    addDismissButton(*this);
    showTranslation(*numberField_, "booknumber");
    showTranslation(*pinField_, "pincode");
    for (const auto &field : {numberField_, pinField_})
        field->setDelegate(this);
    showTranslation(*buttonImport_, "import_myresvana");
    buttonImport_->onTap(guarded(this, [this] { importResvana(); }));
    activate({buttonImport_->height() == (iPhone5ScreenOrLarger() ? 44 : 36)});
}

void RKCImportTableViewController::viewDidAppear(bool animated)
{
    ImportFormController::viewDidAppear(animated);
    numberField_->becomeFirstResponder();
}

std::shared_ptr<UITableViewCell> RKCImportTableViewController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                              const IndexPath &path)
{
    const auto cell = std::make_shared<UITableViewCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    // Cells are made anew on each request, but the field belongs to the controller, so typed text
    // survives a reload.
    addFillingSubview(*cell->contentView(), fieldAt(path), {0, 15, 0, 15});
    return cell;
}

QString RKCImportTableViewController::tableViewTitleForHeaderInSection(UITableView &, int)
{
    return translatedStringForTag("import_resvana_explanation");
}

std::shared_ptr<UIView> RKCImportTableViewController::tableViewViewForFooterInSection(UITableView &, int)
{
    return withMargins(buttonImport_, {iPhone5ScreenOrLarger() ? 20.0 : 10.0, 15, 10, 15});
}

bool RKCImportTableViewController::textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                                          const QString &replacement)
{
    // The fields are told apart by address, so any field other than numberField_ gets the PIN
    // limits.
    const DigitCount &limits = &field == numberField_.get() ? numberDigits : pinDigits;
    const qsizetype digits = stringByRemovingNonDigits(replacement).size();
    // An empty replacement is a deletion and passes. Text without digits is refused. With 15
    // digits and nothing selected, pasting "12 34" adds 4, and 19 exceeds 18, so it is refused,
    // while "123" gives 18 and passes. Spaces in an accepted paste are stripped afterwards by the
    // base class.
    return replacement.isEmpty() || (digits > 0 && field.text().size() - range.length + digits <= limits.maximum);
}

bool RKCImportTableViewController::textFieldShouldReturn(UITextField &field)
{
    if (&field == numberField_.get())
        pinField_->becomeFirstResponder();
    else
        importResvana();
    // Both cases are handled above, so the field's default response to Return is declined.
    return false;
}

void RKCImportTableViewController::fieldsDidChange()
{
    // Sizes count digits, as the base class has removed everything else. A number of 9 and a PIN
    // of 4 open the button; 8 and 4 do not.
    buttonImport_->setUserInteractionEnabled(numberField_->text().size() >= numberDigits.minimum
                                             && pinField_->text().size() >= pinDigits.minimum);
}

void RKCImportTableViewController::importDidFinish(const Error &error)
{
    if (!error)
        return dismissViewController(true);
    // Other errors leave both fields as they were, so the same input can be tried again.
    if (!ResvanaImport::isWrongNumberOrPin(error))
        return showError(error);
    pinField_->setText({});
    // Setting text from code sends no EditingChanged event, so the button has to be blocked by
    // hand.
    fieldsDidChange();
    pinField_->becomeFirstResponder();
    showMessage(translatedStringForTag("invalid_booknumber_or_pincode"));
}
