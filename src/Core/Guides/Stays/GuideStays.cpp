/*
 * Combines the server's list of unlocked guides with the stored reservations into one list of
 * stays. The merged list is built on first use, kept in stays_, and dropped whenever either source
 * changes, before listeners are told to reload. A change of the reservations also asks the server
 * again, since that may unlock other guides. The server's entries are stored on the device and
 * belong to one session, so they are emptied when it ends.
 */
#include "Core/Guides/Stays/GuideStays.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Guides/GuideRequests.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Foundation/NotificationCenter.h"

#include <algorithm>

static const QString unlockedListKey = QStringLiteral("kKeyCityGuidesUnlockedList");

const std::shared_ptr<GuideStays> &GuideStays::instance()
{
    return singleton([] { return std::make_shared<GuideStays>(); });
}

GuideStays::GuideStays()
{
    // A session that is still to be restored counts as signed in, so its stored list is kept.
    // Otherwise the list has no owner and is removed.
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    if (RequestIdentity::current().isSignedIn() || AccountSession::isAwaitingRestore())
        unlockedEntries_ = storage.objectForKey(unlockedListKey, KeyValueStorageCityGuideDomain).toList();
    else
        storage.removeObjectForKey(unlockedListKey, KeyValueStorageCityGuideDomain);
    resvanaChanges_ =
        NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification, [this](const Notification &) {
            // The reset comes before the notification, because a listener may ask for the stays at
            // once and must not get the old list.
            stays_.reset();
            NotificationCenter::post(kNFCityGuidesReloaded);
            updateUnlockedGuidesList();
        });
    sessionEnd_ = AccountSession::onEnd([this](auto) {
        // Cancelled first, so that an answer still under way can't fill the list again after it
        // has been emptied.
        request_.cancel();
        setUnlockedEntries({});
    });
}

const std::vector<GuideStay> &GuideStays::unlockedCityGuides() const
{
    // The reference that callers get is valid only until the next reset, so it shouldn't be kept.
    if (stays_)
        return *stays_;
    std::vector<GuideStay> stays;
    for (const QVariant &entry : unlockedEntries_)
        stays.push_back(GuideStay::fromUnlockedGuide(entry.toMap()));
    for (const auto &resvana : AggregateResvanaCloud::instance()->resvanas()) {
        if (resvana->cancelled) // the server's list can be older
            std::erase_if(stays, [&](const GuideStay &stay) { return stay.resvanaID == resvana->resvana_id; });
        if (resvana->cancelled || !resvana->hotel)
            continue;
        GuideStay stay = GuideStay::fromResvana(*resvana);
        // A stay that both sources have is replaced in place, which keeps the server's order. If
        // the server names guide 10 for a hotel in city 20, the merged stay has guide city 10 and
        // original city 20, with the hotel's details from the reservation.
        const auto unlocked = std::ranges::find(stays, stay.resvanaID, &GuideStay::resvanaID);
        if (unlocked == stays.end()) {
            stays.push_back(std::move(stay));
            continue;
        }
        // Only the server knows which guide belongs to a suburb.
        stay.guideCityUFI = unlocked->guideCityUFI;
        stay.originalCityUFI = unlocked->originalCityUFI;
        stay.guideLanguages = unlocked->guideLanguages;
        *unlocked = std::move(stay);
    }
    return stays_.emplace(std::move(stays));
}

std::optional<GuideStay> GuideStays::currentResvanaInfoForUFI(qint64 guideCity) const
{
    std::optional<GuideStay> best;
    for (const GuideStay &stay : unlockedCityGuides()) {
        // A stay replaces the best one only if it is strictly more relevant, so the first one wins
        // a tie.
        if (stay.guideCityUFI == guideCity && (!best || isResvanaMoreRelevantThenResvana(stay, *best)))
            best = stay;
    }
    return best;
}

// Reads both sources directly, because the merged list leaves out cancelled reservations. Server
// entries match by their guide's city, reservations by their hotel's city, and a stay found in
// both is listed once.
QStringList GuideStays::accountResvanaIDsForUFI(qint64 guideCity) const
{
    QStringList numbers;
    for (const QVariant &entry : unlockedEntries_) {
        if (const GuideStay stay = GuideStay::fromUnlockedGuide(entry.toMap()); stay.guideCityUFI == guideCity)
            numbers += stay.resvanaID;
    }
    for (const auto &resvana : AggregateResvanaCloud::instance()->accountResvanas()) {
        if (resvana->hotel && resvana->hotel->city_id == guideCity && ResvanaCloudBase::isNumbered(*resvana))
            numbers += resvana->resvana_id;
    }
    numbers.removeDuplicates();
    return numbers;
}

void GuideStays::updateUnlockedGuidesList()
{
    if (!RequestIdentity::current().isSignedIn())
        return;
    request_ = backend().send(availableGuidesRequest(), [this](const QVariant &entries, const Error &error) {
        // After an error or an answer that isn't a list, the previous entries stay in use.
        if (error)
            EventLog::skrell("getMyAvailableGuides_load_failure", error);
        else if (entries.typeId() == QMetaType::QVariantList)
            setUnlockedEntries(withoutNulls(entries.toList()));
    });
}

void GuideStays::setUnlockedEntries(const QVariantList &entries)
{
    // An unchanged list is neither stored nor announced, which spares listeners a needless reload.
    if (entries == unlockedEntries_)
        return;
    unlockedEntries_ = entries;
    stays_.reset();
    KeyValueStorage::defaultStorage().storeObject(entries, unlockedListKey, KeyValueStorageCityGuideDomain);
    NotificationCenter::post(kNFCityGuidesReloaded);
}
