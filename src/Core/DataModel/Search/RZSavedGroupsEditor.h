#pragma once

#include "Core/DataModel/Search/SavedGroupsInProfile.h"
#include "Platform/Foundation/Weak.h"

// Observes changes to the saved groups.
class RZSavedGroupsEditorObserver
{
public:
    virtual ~RZSavedGroupsEditorObserver() = default;
    virtual void editorDidRemoveGroupsAtIndices(const std::vector<int> &indices) = 0;
    virtual void editorDidInsertGroupsAtIndices(const std::vector<int> &indices) = 0;
    virtual void editorDidChangeGroupsAtIndices(const std::vector<int> &indices) = 0;
    virtual void editorDidReloadGroups() = 0;
};

// The travel groups in the signed-in user's profile, provided by the profile feature. Main thread only.
class RZSavedGroupsEditor
{
public:
    virtual ~RZSavedGroupsEditor() = default;

    // False while the user is signed out.
    virtual bool hasProfile() const = 0;
    virtual const std::vector<SavedGroup> &savedGroups() const = 0;
    virtual void addSavedGroupsObserver(const Weak<RZSavedGroupsEditorObserver> &observer) = 0;

    static void plugIn(std::shared_ptr<RZSavedGroupsEditor> editor);
    static RZSavedGroupsEditor &current();
};
