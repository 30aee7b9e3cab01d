#include "Core/Networking/Requests/Discovery/DiscoveryRequests.h"

#include "Core/Tracking/RZFlatExperimentsController.h"

RZKGetInspirationRequestConfig inspirationThemesRequest()
{
    RZKGetInspirationRequestConfig request;
    request.includeCities = trackVariant("ios_explore_screen_search_iphone") != 0;
    request.includeBestThisMonth = trackVariant("ios_ondrevo_destination_discovery_best_this_month_iphone") != 0;
    return request;
}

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
