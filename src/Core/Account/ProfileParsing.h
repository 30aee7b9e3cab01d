#pragma once

#include "Core/DataModel/Profile/RZUserProfile.h"

// Converts the profile node of a response to the dictionary that is stored.
QVariantMap userProfileFrom_GetProfileCall(const QVariantMap &node);
// Builds the profile from that dictionary. Null without a "uid".
std::shared_ptr<const RZUserProfile> userProfileFromDictionary(const QVariantMap &dictionary);

// Tracks the exposure to the experiment.
bool profileHasMultipleEmails();
