#pragma once

#include "Core/Account/Editing/RZUserProfileData.h"
#include "Core/Localization/TranslationTag.h"
#include "DataSources/RZDataSource.h"
#include "UI/ProfileFields/Fields/RZUserProfileField.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/RZUserProfileViewControllerPresenter.h"

// A section of the profile's table. Each of its fields is a row, and writes the user's changes to the editor at once.
// RZUserProfileDataSource tells the sections when to show the editor's values again, and reloads the table.
class RZUserProfileSectionDataSource : public RZDataSource
{
public:
    using Palette = RZUserProfileFieldCell::Palette;
    using Editor = std::shared_ptr<RZUserProfileData>;

    void setPalette(const Palette &palette) { palette_ = palette; }
    void setEditor(const Editor &editor) { editor_ = editor; }
    void setViewControllerPresenter(const Weak<RZUserProfileViewControllerPresenter> &presenter)
    {
        presenter_ = presenter;
    }
    void setFieldDelegate(const Weak<RZUserProfileFieldDelegate> &delegate);

    // Shows the editor's values, in the application's language.
    virtual void updateFields();
    // Shows or hides the section after a change of the edited profile.
    void updateVisibility();

    // The rows. Empty while the section is hidden.
    RZUserProfileFields profileFields() const { return isVisible_ ? rows_ : RZUserProfileFields(); }
    IndexPath indexPathForField(const RZUserProfileField &field) const;
    // The title of the field that edits the property, after the section's: "Address > City". Empty if there is none.
    // Hidden sections have titles too, because their pending changes are saved with the others.
    QString titleForKeyPath(const QString &key) const;

    int numberOfSections() override { return isVisible_; }
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(rows_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    QString tableViewTitleForHeaderInSection(UITableView &, int) override { return headerTitle().toUpper(); }
    void tableViewWillDisplayHeaderView(UITableView &, UIView &header, int) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

protected:
    virtual QString headerTitle() const = 0;
    virtual bool isShownFor(const RZUserProfile &) const { return true; }

    const Palette &palette() const { return palette_; }
    const Editor &editor() const { return editor_; }
    // With the pending changes. Empty without an editor.
    const RZUserProfile &profile() const;

    void setRows(RZUserProfileFields rows) { rows_ = std::move(rows); }
    // Appends a row for a value of the profile.
    template <class Field, class Value>
    std::shared_ptr<Field> addField(const char *key, TranslationTag title, const QString &trackingLabel,
                                    Value RZUserProfile::*value);
    // Opens a form for one of the profile's items.
    template <class Form>
    void present(const std::shared_ptr<Form> &form);

private:
    // A field that edits a value of the profile.
    struct Binding
    {
        QString key;
        TranslationTag title;
        std::shared_ptr<RZUserProfileField> field;
        std::function<void(const RZUserProfile &)> show;
    };

    Palette palette_;
    Editor editor_;
    Weak<RZUserProfileViewControllerPresenter> presenter_;
    std::vector<Binding> bindings_;
    RZUserProfileFields rows_;
    bool isVisible_ = false;
};

template <class Field, class Value>
std::shared_ptr<Field> RZUserProfileSectionDataSource::addField(const char *key, TranslationTag title,
                                                                const QString &trackingLabel,
                                                                Value RZUserProfile::*value)
{
    const auto field = std::make_shared<Field>();
    field->setTrackingLabel(trackingLabel);
    field->setFieldValueChanged(guarded(this, [this, value](const auto &changed) {
        if (!editor_)
            return;
        editor_->edit([&](RZUserProfile &profile) {
            if constexpr (std::is_enum_v<Value>)
                profile.*value = Value(changed.toInt());
            else
                profile.*value = changed;
        });
    }));
    const auto show = [field = field.get(), value](const RZUserProfile &profile) {
        if constexpr (std::is_enum_v<Value>)
            field->setFieldValue(int(profile.*value));
        else
            field->setFieldValue(profile.*value);
    };
    bindings_.push_back({key, title, field, show});
    rows_.push_back(field);
    return field;
}

template <class Form>
void RZUserProfileSectionDataSource::present(const std::shared_ptr<Form> &form)
{
    if (!presenter_ || !editor_)
        return;
    form->setDismissBlock(RZUserProfileViewControllerPresenter::dismissViewControllerForDataSource);
    presenter_->presentViewControllerForDataSource(form);
}
