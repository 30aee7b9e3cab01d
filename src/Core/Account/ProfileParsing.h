#pragma once

#include "Core/DataModel/Profile/RZUserProfile.h"

// Converts the profile node of a response to the dictionary that is stored.
QVariantMap userProfileFrom_GetProfileCall(const QVariantMap &node);
// Builds the profile from that dictionary. Null without a "uid".
std::shared_ptr<const RZUserProfile> userProfileFromDictionary(const QVariantMap &dictionary);

// The experiments that add fields to the profile. Both track the exposure.
bool profileHasMultipleEmails();
bool profileHasBudgetRange();
