/*
 * Declares a form controller that keeps one travel group's info in groupInfo_ while its fields
 * edit it.
 */
#pragma once

#include "Core/DataModel/Search/RZMutableSavedGroupInfo.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Forms/ProfileItemViewController.h"

// Adds a travel group, or changes or deletes one.
class RZUserProfileAddGroupViewController : public ProfileItemViewController
{
public:
    // std::nullopt adds a group.
    RZUserProfileAddGroupViewController(Editor editor, Palette palette, const std::optional<SavedGroup> &group);

private:
    // Positions in sections(). Birthdays also equals the number of sections while there are no
    // children, which addBirthdayField relies on.
    enum SectionIndex { Group, Birthdays };

    void addButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &) override;
    void updateButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &) override;
    void deleteButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &) override;
    void fieldBecameFirstResponder(RZUserProfileField &field) override;

    void addFields();
    void addBirthdayField();
    void setChildrenCount(size_t count);

    // 0 while adding a group; updating and deleting use it to name the group.
    const qint64 partyID_;
    RZMutableSavedGroupInfo groupInfo_;
};
