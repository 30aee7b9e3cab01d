#pragma once

#include "Core/Networking/Requests/Discovery/RZKCityDescriptionRequestConfig.h"
#include "Core/Networking/Requests/Discovery/RZKGetInspirationDestinationsRequestConfig.h"

// The response is an RZJSONThemeDetails. Marks the favourites of a user who is signed in.
RZKGetInspirationDestinationsRequestConfig themeDestinationsRequest(const QString &themeId,
                                                                    const LanguageCode &language);
// The response is an RZJSONDestinationDetails.
RZKCityDescriptionRequestConfig cityPageRequest(qint64 ufi, const QString &themeId = {});
