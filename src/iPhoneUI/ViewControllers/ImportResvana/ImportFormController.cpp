/*
 * Runs the form that the import screens share. Each edit strips non-digits and then calls
 * fieldsDidChange(), where a subclass updates its button; importResvana() passes both texts to
 * import_ and receives the result in importDidFinish(). A subclass that overrides viewDidLoad()
 * must call this one.
 */
#include "iPhoneUI/ViewControllers/ImportResvana/ImportFormController.h"

#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "FoundationExtensions/StringUtilities.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"

static std::shared_ptr<UITextField> makeDigitsField(TranslationTag name)
{
    const auto field = std::make_shared<UITextField>();
    // The keypad does not stop pasted text, so viewDidLoad() also filters each edit.
    field->setKeyboardType(UIKeyboardType::NumberPad);
    setAccessibilityText(*field, name);
    return field;
}

ImportFormController::ImportFormController()
    : UITableViewController(UITableViewStyle::Grouped), numberField_(makeDigitsField("booknumber"_tag)),
      pinField_(makeDigitsField("pincode"_tag))
{
    setPreferredContentSize({415, 600});
}

void ImportFormController::viewDidLoad()
{
    UITableViewController::viewDidLoad();
    // The handler captures a raw field pointer, because a shared_ptr stored in the field's own
    // handler would keep the field alive for good.
    for (const auto &field : {numberField_, pinField_})
        field->on(EditingChanged, guarded(this, [this, field = field.get()] {
                      // Numbers are often pasted with spaces.
                      if (const QString digits = stringByRemovingNonDigits(field->text()); digits != field->text())
                          field->setText(digits);
                      // Comes after the clean-up, so subclasses see digits only.
                      fieldsDidChange();
                  }));
    // No edit has happened yet, so this call sets the button's first state.
    fieldsDidChange();
}

void ImportFormController::viewDidAppear(bool animated)
{
    UITableViewController::viewDidAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Import Resvana View");
    EventLog::skrell("myresvana_import_accessed");
}

void ImportFormController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    fieldAt(path)->becomeFirstResponder();
}

void ImportFormController::importResvana()
{
    view()->endEditing(true);
    import_.start(numberField_->text(), pinField_->text(),
                  guarded(this, [this](const Error &error) { importDidFinish(error); }));
}

// Row 0 is the number and any other row the PIN, which relies on the table having exactly two
// rows.
const std::shared_ptr<UITextField> &ImportFormController::fieldAt(const IndexPath &path) const
{
    return path.row == 0 ? numberField_ : pinField_;
}
