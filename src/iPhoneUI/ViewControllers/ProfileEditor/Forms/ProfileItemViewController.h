#pragma once

#include "Core/Account/Editing/RZUserProfileData.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"
#include "UI/ProfileFields/Fields/RZUserProfileField.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Forms/RZUserProfileAddUpdateDeleteButtonsFooterView.h"

// A form for one of the profile's email addresses, cards or groups, which it adds, or updates and deletes. A failed
// request leaves it open with everything that was entered.
class ProfileItemViewController : public UITableViewController,
                                  public RZUserProfileFieldDelegate,
                                  public RZUserProfileAddUpdateDeleteButtonsFooterViewDelegate
{
public:
    using Editor = std::shared_ptr<RZUserProfileData>;
    using Palette = RZUserProfileFieldCell::Palette;

    // Closes the form.
    void setDismissBlock(std::function<void(UIViewController &form)> dismiss) { dismissBlock_ = std::move(dismiss); }

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }
    bool accessibilityPerformEscape() override;

protected:
    struct Section
    {
        RZUserProfileFields fields;
        QString header, footer;
    };
    using ButtonTitles = RZUserProfileAddUpdateDeleteButtonsFooterView::Titles;
    using Operation = std::function<void(RZUserProfileData::Completion)>;

    ProfileItemViewController(Editor editor, Palette palette, bool isAdding);

    RZUserProfileData &editor() const { return *editor_; }
    bool isAdding() const { return isAdding_; }
    const std::vector<Section> &sections() const { return sections_; }
    // If the view has loaded, reload the table after a change.
    std::vector<Section> &sections() { return sections_; }
    void setButtonTitles(ButtonTitles titles) { buttonTitles_ = std::move(titles); }

    // After the session has expired, no operation can succeed.
    bool asksToSignIn();
    // Shows the message while the operation runs. Closes the form on success. `failed` is also called if the form has
    // closed meanwhile, so it must not use the form.
    void run(const QString &message, const Operation &operation, std::function<void(const Error &)> failed);
    void dismiss();
    // Whether the server rejected that value.
    static bool rejects(const Error &error, const char *key);

    void fieldBecameFirstResponder(RZUserProfileField &field) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

private:
    RZUserProfileFields allFields() const;
    std::shared_ptr<RZUserProfileField> previousResponderForField(const RZUserProfileField &field) override
    {
        return fieldBeside(field, allFields(), FieldDirection::Previous);
    }
    std::shared_ptr<RZUserProfileField> nextResponderForField(const RZUserProfileField &field) override
    {
        return fieldBeside(field, allFields(), FieldDirection::Next);
    }

    int numberOfSectionsInTableView(UITableView &) override { return int(sections_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override
    {
        return int(sections_[size_t(section)].fields.size());
    }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    QString tableViewTitleForHeaderInSection(UITableView &, int section) override;
    QString tableViewTitleForFooterInSection(UITableView &, int section) override;
    void tableViewWillDisplayHeaderView(UITableView &, UIView &view, int section) override;
    void tableViewWillDisplayFooterView(UITableView &, UIView &view, int section) override;

    const Editor editor_;
    const Palette palette_;
    const bool isAdding_;
    std::vector<Section> sections_;
    ButtonTitles buttonTitles_;
    std::function<void(UIViewController &)> dismissBlock_;
    std::unique_ptr<RZLoadingSheet> loading_;
    Subscription keyboardInset_;
};
