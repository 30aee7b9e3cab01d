/*
 * Declares an import form that is also the delegate of its own text fields, so it can turn down a
 * change before the text is altered. The base class does the shared wiring and runs the import,
 * then reports back through fieldsDidChange() and importDidFinish().
 */
#pragma once

#include "Platform/TextInput/UITextFieldDelegate.h"
#include "iPhoneUI/ViewControllers/ImportResvana/ImportFormController.h"

class RUIButton;

// The newer import screen. It is presented in a navigation controller, and limits the input while it is typed.
class RKCImportTableViewController : public ImportFormController, public UITextFieldDelegate
{
public:
    RKCImportTableViewController();

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;

    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    QString tableViewTitleForHeaderInSection(UITableView &, int) override;
    std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &, int) override;

    bool textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                const QString &replacement) override;
    bool textFieldShouldReturn(UITextField &field) override;

private:
    void fieldsDidChange() override;
    void importDidFinish(const Error &error) override;

    // Made in the constructor, because ImportFormController::viewDidLoad() already reaches it
    // through fieldsDidChange().
    const std::shared_ptr<RUIButton> buttonImport_;
};
