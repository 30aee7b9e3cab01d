/*
 * Asks the backend for one text by its tag and in one language, then unwraps the response, which
 * is a map from tag to language to paragraphs. The completion also runs after a failure, so its
 * error has to be checked before an empty list is taken to mean that there are no guidelines.
 */
#include "Core/Reviews/List/ReviewGuidelines.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Application/RZKGetCopyRequestConfig.h"
#include "Core/Support/TypedValues.h"

RequestHandle fetchReviewGuidelines(std::function<void(const QVariantList &, const Error &)> completion)
{
    const QString tag = "guest_review_guidelines", language = ResvanaI18N::currentLanguageCode().code();
    RZKGetCopyRequestConfig request({tag});
    request.languagecodes = {language};
    return backend().send(request, [=](const QVariant &response, const Error &error) {
        completion(arrayForKey(dictionaryForKey(response.toMap(), tag), language), error);
    });
}
