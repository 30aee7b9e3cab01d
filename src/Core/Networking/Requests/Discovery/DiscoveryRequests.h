#pragma once

#include "Core/Networking/Requests/Discovery/RZKCityDescriptionRequestConfig.h"
#include "Core/Networking/Requests/Discovery/RZKGetInspirationDestinationsRequestConfig.h"
#include "Core/Networking/Requests/Discovery/RZKGetInspirationRequestConfig.h"

// The response is a list of RZJSONGetInspirationTheme.
RZKGetInspirationRequestConfig inspirationThemesRequest();
// The response is an RZJSONThemeDetails. Marks the favourites of a user who is signed in.
RZKGetInspirationDestinationsRequestConfig themeDestinationsRequest(const QString &themeId,
                                                                    const LanguageCode &language);
// The response is an RZJSONDestinationDetails.
RZKCityDescriptionRequestConfig cityPageRequest(qint64 ufi, const QString &themeId = {});
