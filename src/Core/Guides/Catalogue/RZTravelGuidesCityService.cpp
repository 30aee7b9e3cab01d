/*
 * Keeps the list of cities with a guide in memory, filled from storage at construction and from
 * the server on request. Both sources go through setEntries, so a stored list and a fresh one are
 * parsed alike. A successful answer replaces the list, then the stored copy and its date, and only
 * then are observers and waiting callers told, so they already see the new cities.
 */
#include "Core/Guides/Catalogue/RZTravelGuidesCityService.h"

#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Guides/GuideRequests.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/UserDefaults.h"

#include <algorithm>

static const QString catalogueKey = QStringLiteral("kKeyCityGuidesList");
static const QString lastUpdatedKey = QStringLiteral("kUDCityGuidesListLastUpdated");

RZTravelGuidesCityService &RZTravelGuidesCityService::sharedInstance()
{
    return singleton<RZTravelGuidesCityService>();
}

RZTravelGuidesCityService::RZTravelGuidesCityService()
{
    setEntries(KeyValueStorage::defaultStorage().objectForKey(catalogueKey, KeyValueStorageCityGuideDomain).toList());
}

void RZTravelGuidesCityService::loadAvailableGuides(std::function<void(const Error &)> completion)
{
    if (completion)
        completions_.push_back(std::move(completion));
    // Assigning request_ replaces the handle of an earlier call, whose completions stay queued and
    // are answered by this request.
    request_ = backend().send(guidesListRequest(includeDebugGuides_), [this](const QVariant &entries, Error error) {
        // An answer of another type than a list becomes an error here, so it can't empty the
        // catalogue.
        if (!error && entries.typeId() != QMetaType::QVariantList) {
            EventLog::skrell("getExplorerGuides_error", SkrellType::Error, {{"failedResponse", entries}});
            error = badResponseError();
        }
        if (!error) {
            const QVariantList complete = withoutNulls(entries.toList());
            setEntries(complete);
            KeyValueStorage::defaultStorage().storeObject(complete, catalogueKey, KeyValueStorageCityGuideDomain);
            UserDefaults::standard()->set(lastUpdatedKey, Calendar::now());
            NotificationCenter::post(kNFCityGuidesReloaded);
        }
        // The queue is emptied before the first completion runs, so one that calls
        // loadAvailableGuides again joins the next round instead of changing the list being
        // walked.
        for (const auto &complete : std::exchange(completions_, {}))
            complete(error);
    });
}

void RZTravelGuidesCityService::setEntries(const QVariantList &entries)
{
    // This ends the life of the old elements: pointers from guideCityForUFI and references into
    // availableGuides mustn't be kept across a reload.
    cities_.clear();
    for (const QVariant &entry : entries)
        cities_.push_back(RZTravelGuideCity::fromDictionary(entry.toMap()));
}

QDateTime RZTravelGuidesCityService::lastUpdated() const
{
    return UserDefaults::standard()->object(lastUpdatedKey).toDateTime();
}

const RZTravelGuideCity *RZTravelGuidesCityService::guideCityForUFI(qint64 ufi) const
{
    const auto city = std::ranges::find(cities_, ufi, &RZTravelGuideCity::cityUFI);
    return city == cities_.end() ? nullptr : &*city;
}
