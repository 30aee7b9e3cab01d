#pragma once

#include "Platform/Foundation/Error.h"

#include <vector>

inline constexpr const char *RZUserProfileEditorErrorDomain = "RZUserProfileEditorErrorDomain";
// The detail of an InvalidFields error that lists the rejected keys.
inline const QString RZUserProfileEditorInvalidFieldsKey = QStringLiteral("RZUserProfileEditorInvalidFieldsKey");

enum class ProfileEditorError { InvalidFields = 1, Unknown };

// The server argument of each key. Several keys can share one.
using ArgumentsByKey = std::vector<std::pair<QString, QString>>;

Error unknownProfileEditorError(const Error &cause = {});
// Finds the keys that a failed update names, and reports the failure.
Error profileEditorErrorFor(const Error &cause, const ArgumentsByKey &arguments);
