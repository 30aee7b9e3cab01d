#pragma once

#include "DataSources/RZComposedDataSource.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileLogoutDataSource.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileSectionDataSource.h"

// The signed-in user's profile as a table of editable sections. It follows the editor and the application's language.
class RZUserProfileDataSource : public RZComposedDataSource, public RZUserProfileFieldDelegate
{
public:
    explicit RZUserProfileDataSource(const RZUserProfileFieldCell::Palette &palette);

    // Null shows empty sections.
    void setEditor(const std::shared_ptr<RZUserProfileData> &editor);
    void setViewControllerPresenter(const Weak<RZUserProfileViewControllerPresenter> &presenter);
    // Adds a button that signs out. Null removes it.
    void setLogoutBlock(std::function<void()> block);

    void endEditing();
    // The title of the field that edits the property; empty if none is shown. To name fields that the server rejected.
    QString titleForKeyPath(const QString &key) const;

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
    void fieldBecameFirstResponder(RZUserProfileField &field) override;
    void fieldResignedFirstResponder(RZUserProfileField &field) override;
    void update();

    std::vector<std::shared_ptr<RZUserProfileSectionDataSource>> sections_;
    std::shared_ptr<RZUserProfileLogoutDataSource> logout_;
    std::shared_ptr<RZUserProfileData> editor_;
    Weak<RZUserProfileField> currentField_;
    Subscription editorChanges_, purposeChanges_, languageChanges_;
};
