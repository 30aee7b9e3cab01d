#pragma once

#include "Core/DataModel/Search/RZSavedGroupInfo.h"

// A group as the traveller's profile keeps it on the servers.
struct SavedGroup
{
    qint64 partyID = 0;
    RZSavedGroupInfo info;
};

// What the servers say of them, in the order in which they are shown.
std::vector<SavedGroup> savedGroupsFromProfile(const QVariantMap &profile);

// The fields of the profile that ask for a change
QVariantMap fieldsToCreate(const RZSavedGroupInfo &group);
// Only what differs is sent.
QVariantMap fieldsToUpdate(const SavedGroup &stored, const RZSavedGroupInfo &changed);
QVariantMap fieldsToDelete(const SavedGroup &stored);
// The one that carries a key of the group, for errors that name it. Empty for other keys.
QString profileFieldForKey(std::string_view key);
