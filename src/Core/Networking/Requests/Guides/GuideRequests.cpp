#include "Core/Networking/Requests/Guides/GuideRequests.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

RZKGetExplorerGuidesRequestConfig guidesListRequest(bool includeDebugGuides)
{
    RZKGetExplorerGuidesRequestConfig request;
    request.resolution = "640x320";
    if (includeDebugGuides)
        request.includeDebug = 1;
    return request;
}

RZKGetMyAvailableGuidesRequestConfig availableGuidesRequest()
{
    RZKGetMyAvailableGuidesRequestConfig request;
    request.showSuburbs = 1;
    if (trackVariant("guides_alternative_languages") != 0) {
        // An empty language asks for all languages. LanguageCode can't hold it, so it is sent untyped.
        request.languagecode = {};
        request.setValueForRequisite(QStringLiteral(""), "languagecode");
    }
    return request;
}

RZKGetExplorerWeatherDataRequestConfig weatherRequest(qint64 ufi, QDate firstDay, int numberOfDays)
{
    RZKGetExplorerWeatherDataRequestConfig request(ufi);
    for (int day = 0; day < numberOfDays; ++day)
        request.dates += firstDay.addDays(day).toString(Qt::ISODate);
    return request;
}

RZKGetDestinationReviewsRequestConfig placeTipsRequest(qint64 ufi, qint64 placeId, quint64 offset, int count)
{
    RZKGetDestinationReviewsRequestConfig request({ufi});
    request.attractionId = {placeId};
    request.howMany = count;
    request.offset = offset;
    request.listAttractions = 0;
    request.reviewLanguage = ResvanaI18N::currentLanguageCode().baseLanguage();
    return request;
}
