#pragma once

#include "Core/DataModel/Search/RZSavedGroupInfo.h"

// A group as stored in the user's server-side profile.
struct SavedGroup
{
    qint64 partyID = 0;
    RZSavedGroupInfo info;
};

// Parses the profile's groups, in display order.
std::vector<SavedGroup> savedGroupsFromProfile(const QVariantMap &profile);

// Profile fields for change requests
QVariantMap fieldsToCreate(const RZSavedGroupInfo &group);
// Contains only the changed fields.
QVariantMap fieldsToUpdate(const SavedGroup &stored, const RZSavedGroupInfo &changed);
QVariantMap fieldsToDelete(const SavedGroup &stored);
// The profile field for a group's key, to match server errors. Empty for other keys.
QString profileFieldForKey(std::string_view key);
