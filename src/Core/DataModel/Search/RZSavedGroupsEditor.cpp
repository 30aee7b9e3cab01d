/*
 * Routes plugIn and current through the same PluggedIn slot. NoSavedGroups is the editor named
 * there beside the interface, and it reports no profile and an empty list.
 */
#include "Core/DataModel/Search/RZSavedGroupsEditor.h"

#include "Platform/Foundation/PluggedIn.h"

namespace {

class NoSavedGroups : public RZSavedGroupsEditor
{
public:
    bool hasProfile() const override { return false; }
    const std::vector<SavedGroup> &savedGroups() const override { return groups_; }
    // The list is const, so there are no changes to observe.
    void addSavedGroupsObserver(const Weak<RZSavedGroupsEditorObserver> &) override {}

private:
    const std::vector<SavedGroup> groups_;
};

} // namespace

void RZSavedGroupsEditor::plugIn(std::shared_ptr<RZSavedGroupsEditor> editor)
{
    PluggedIn<RZSavedGroupsEditor, NoSavedGroups>::set(std::move(editor));
}

RZSavedGroupsEditor &RZSavedGroupsEditor::current()
{
    return PluggedIn<RZSavedGroupsEditor, NoSavedGroups>::get();
}
