/*
 * Fetches a guide's record over one of two transports, chosen by an experiment, and brings both to
 * the same path. The answer is stripped of nulls on a background queue, then finish runs on the
 * main one, checks the record and adds the language. Depending on further experiments, a second
 * request adds restaurants before the completion is called. Errors from the transport, an empty
 * answer and a record without its download addresses all end in that same completion.
 */
#include "Core/Guides/Download/GuideContentRequest.h"

#include "Core/Guides/Download/GuideInstallation.h"
#include "Core/Guides/Download/RZGuideLanguageSelectionStorage.h"
#include "Core/Guides/Files/GuideStorageKeys.h"
#include "Core/Guides/Places/GuideRecordValues.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Guides/RZKGetExplorerFoursquareRestaurantsRequestConfig.h"
#include "Core/Networking/Requests/Guides/RZKGetTravelGuideContentRequestConfig.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Foundation/Device.h"

#include <QJsonDocument>

static const QString contentCommand = QStringLiteral("explorer_get_ufi_content");

// A language chosen for the city counts only outside variant 0, and the experiment is asked only
// if there is such a choice. Otherwise the application's language is used, with "tt" replaced by
// "en".
QString guideLanguage(qint64 ufi)
{
    const QString chosen = RZGuideLanguageSelectionStorage::languageCodeForUFI(ufi);
    if (!chosen.isEmpty() && trackVariant("guides_alternative_languages") != 0)
        return chosen;
    const QString language = ResvanaI18N::currentLanguageCode().code();
    return language == u"tt" ? "en" : language;
}

// The record has one archive for each kind of device: a tablet with a sharp screen reads
// "ipad_retina", other tablets "ipad", and everything else "iphone". An empty result makes
// checkRecord reject the guide.
QString guideImagesPath(const QVariantMap &record)
{
    const QString device = !Device::isTablet() ? "iphone" : Device::isRetina() ? "ipad_retina" : "ipad";
    return stringForKey(guideDictionary(record, "b_image_zip"), device);
}

void GuideContentRequest::start()
{
    // Fixed at the start, so the language noted in the record is the one requested even if the
    // choice changes during the download.
    language_ = guideLanguage(ufi_);
    if (trackVariant("xml_get_explorer_guides_for_ufi") == 0) {
        call_.callMethod(contentCommand, {{"ufi", ufi_}, {"include_city_secrets_photos", "1"}}, 3, language_);
        return;
    }
    RZKGetTravelGuideContentRequestConfig request(language_, ufi_);
    request.includeCitySecretsPhotos = 1;
    request_ = backend().send(request, DispatchQueue::background(), deliver());
}

// A guide is too large to be processed on the main thread.
std::function<void(const QVariant &, const Error &)> GuideContentRequest::deliver()
{
    // The returned function may run on any queue, since it touches this object only through done,
    // which it passes to the main queue.
    return [done = guarded(this, [this](const QVariantMap &record, const Error &error) { finish(record, error); })](
               const QVariant &answer, const Error &error) {
        const QVariantMap record = withoutNulls(answer.toMap());
        const Error missing = record.isEmpty() ? guideDownloadError(RZTravelGuideDownloadError::NoContent) : Error();
        // An error from the transport wins over NoContent, which an empty answer would also cause.
        DispatchQueue::main().async([done, record, failure = error ? error : missing] { done(record, failure); });
    };
}

void GuideContentRequest::callDidFinish(const QByteArray &data)
{
    // deliver() is called while the capture is made, before the job is queued, so the job doesn't
    // use this object itself.
    DispatchQueue::background().async([data, deliver = deliver()] {
        // Data that isn't valid JSON ends up as an empty map here, and so is reported as
        // NoContent.
        const QVariantMap outputs = QJsonDocument::fromJson(data).toVariant().toMap()["mythread"].toMap();
        deliver(outputs[XYCall::tagForMethod(contentCommand)], {});
    });
}

void GuideContentRequest::methodDidFail(const QString &, const Error &error)
{
    completion_({}, error);
}

void GuideContentRequest::finish(QVariantMap record, const Error &error)
{
    // The record is checked only if the transport reported no error.
    if (const Error failure = error ? error : checkRecord(record))
        return completion_({}, failure);
    // GuideContent reads its language from this key once the record is stored.
    record.insert(guideLanguageKey, language_);
    // Both experiments are asked: each counts only on its own device.
    if (trackVariant("guides_restaurants_from_foursquare_ipad_outer") == 1
        || trackVariant("guides_restaurants_from_foursquare_iphone_outer") == 1)
        addRestaurants(record);
    else
        completion_(record, {});
}

// The guide is complete without them, so a failure doesn't matter.
void GuideContentRequest::addRestaurants(const QVariantMap &record)
{
    RZKGetExplorerFoursquareRestaurantsRequestConfig request(ufi_);
    request.fullRestaurantList = 1;
    // The first request has finished by now, so its handle can be reused.
    request_ = backend().send(request, [this, record](const QVariant &restaurants, const Error &) {
        QVariantMap whole = record;
        // An answer that isn't a list leaves the key out, and the guide is delivered with its own
        // restaurants.
        if (restaurants.typeId() == QMetaType::QVariantList)
            whole.insert("foursquare_restaurants", withoutNulls(restaurants.toList()));
        completion_(whole, {});
    });
}

// Empty lists of places are merely logged, as the guide can be used without them. Missing
// addresses of the images, the map or the routing data are errors; if several are missing, the
// first in that order is reported.
Error GuideContentRequest::checkRecord(const QVariantMap &record) const
{
    const std::pair<const char *, const char *> lists[] = {{"b_districts", "districts"},
                                                           {"b_insider_tips", "insiderTips"},
                                                           {"b_landmarks", "landmarks"},
                                                           {"b_restaurants", "restaurants"}};
    for (const auto &[key, dataset] : lists) {
        if (record[key].toList().isEmpty())
            EventLog::skrell("cityguides_empty_data", {{"ufi", ufi_}, {"dataset", dataset}});
    }
    const QVariantMap maps = guideDictionary(record, "b_maps");
    if (guideImagesPath(record).isEmpty())
        return guideDownloadError(RZTravelGuideDownloadError::NoImages);
    if (stringForKey(maps, "b_map_download_url").isEmpty())
        return guideDownloadError(RZTravelGuideDownloadError::NoMapTiles);
    if (stringForKey(maps, "b_routing_map_download_url").isEmpty())
        return guideDownloadError(RZTravelGuideDownloadError::NoRoutingData);
    return {};
}
