#pragma once

#include "Core/Trips/ResvanaImport.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "Platform/TextInput/UITextField.h"

// What the two import screens share: a row for the number, a row for the PIN, an explanation and a button.
class ImportFormController : public UITableViewController
{
public:
    ImportFormController();

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 2; }
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

protected:
    virtual void fieldsDidChange() = 0;
    virtual void importDidFinish(const Error &error) = 0;

    void importResvana();
    const std::shared_ptr<UITextField> &fieldAt(const IndexPath &path) const;

    const std::shared_ptr<UITextField> numberField_, pinField_;

private:
    ResvanaImport import_;
};
