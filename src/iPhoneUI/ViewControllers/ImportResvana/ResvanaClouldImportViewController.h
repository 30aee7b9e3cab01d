/*
 * Extends the shared import form with captioned cells, an explanation above and a button below.
 * actionImport() stands between the button and the base class's importResvana(), so input is
 * checked before an import starts.
 */
#pragma once

#include "iPhoneUI/ViewControllers/ImportResvana/ImportFormController.h"

// A forward declaration is enough, since a shared_ptr member may point to an incomplete type.
class UIButton;

// The older import screen. It is pushed, and validates the input when the button is tapped.
class ResvanaClouldImportViewController : public ImportFormController
{
public:
    ResvanaClouldImportViewController();

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int) override;
    std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &, int) override;

private:
    void fieldsDidChange() override;
    void importDidFinish(const Error &error) override;
    void actionImport();

    const std::shared_ptr<UIButton> getResvanaButton_;
};
