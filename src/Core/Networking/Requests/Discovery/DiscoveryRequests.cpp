#include "Core/Networking/Requests/Discovery/DiscoveryRequests.h"

RZKGetInspirationDestinationsRequestConfig themeDestinationsRequest(const QString &themeId,
                                                                    const LanguageCode &language)
{
    RZKGetInspirationDestinationsRequestConfig request(themeId);
    request.languagecode = language;
    request.outputFormatVersion = 1;
    if (!request.authToken.isEmpty())
        request.markUserFavourites = 1;
    return request;
}

RZKCityDescriptionRequestConfig cityPageRequest(qint64 ufi, const QString &themeId)
{
    RZKCityDescriptionRequestConfig request(ufi);
    request.themeId = themeId;
    request.includeDestInfo = 1;
    request.showReviews = 1;
    request.showTopAttractions = 1;
    request.showTopAttractionsCount = 1;
    return request;
}
