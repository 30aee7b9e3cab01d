/*
 * Keeps the saved places of a city in step with what the server holds for the account's
 * reservations. A local change joins the pending ones, which are mirrored in a file, sent after a
 * delay and dropped when the server confirms them. synchronise() fetches the server's places and
 * merges them with the local ones, taking the pending changes into account. When another user
 * signs in, the unsent changes of all guides are put away under the former user's number, and they
 * come back when that user does.
 */
#include "Core/Guides/SavedPlaces/RZTripAssistant.h"

#include "Core/Guides/Content/GuideContentStore.h"
#include "Core/Guides/Download/HotelPhotoDownload.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Core/Guides/Goals/RZTravelGuidesGoalTracking.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Guides/RZKMyTripGetSavedPOIsRequestConfig.h"
#include "Core/Networking/Requests/Guides/RZKMyTripRemovePOIsRequestConfig.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/Storage/UserDefaults.h"

#include <QDirIterator>

#include <algorithm>

namespace {

constexpr double queueFillDelay = 10; // seconds
const QString userKey = QStringLiteral("RZTripAssistantUserID");
// What the server doesn't have yet of users who have signed out, by user and city.
const QString changesOfUsersKey = QStringLiteral("UnsentSavedPlaces");

// Keeps the assistants alive once they are made, so that everyone who works on a city shares one
// pending list, one timer and one set of requests.
std::map<qint64, std::shared_ptr<RZTripAssistant>> &assistants()
{
    return singleton<std::map<qint64, std::shared_ptr<RZTripAssistant>>>();
}

QVariantMap changesOfUsers()
{
    return KeyValueStorage::defaultStorage().objectForKey(changesOfUsersKey, KeyValueStorageReservationsDomain).toMap();
}

void setChangesOfUsers(const QVariantMap &changes)
{
    KeyValueStorage::defaultStorage().storeObject(changes.isEmpty() ? QVariant() : changes, changesOfUsersKey,
                                                  KeyValueStorageReservationsDomain);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
    UserDefaults::standard()->remove("RZTripAssistantPlacesOfUsers"); // where earlier versions stored them in the clear
}

// The file lies in the city's offline folder, so it goes when that folder is deleted.
QString pendingPlacesFile(qint64 ufi)
{
    return offlineFolderForUFI(ufi) + "/pendingPlaces";
}

// The server has a name of its own for city secrets.
QString remoteLocationType(GuidePlaceKind kind)
{
    return kind == GuidePlaceKind::CitySecret ? "contributors" : guidePlaceKindName(kind);
}

} // namespace

bool isSavedPlacesSyncEnabled()
{
    return trackVariant("guide_saved_places_sync_iphone") == 1;
}

std::shared_ptr<RZTripAssistant> RZTripAssistant::forUFI(qint64 ufi)
{
    std::shared_ptr<RZTripAssistant> &assistant = assistants()[ufi];
    if (!assistant)
        assistant = std::make_shared<RZTripAssistant>(ufi);
    return assistant;
}

RZTripAssistant::RZTripAssistant(qint64 ufi)
    : ufi_(ufi), places_(SavedPlaces::forUFI(ufi)),
      pending_(changesFromList(PropertyList::readFile(pendingPlacesFile(ufi)).toList()))
{
}

// An entry whose place can't be read is skipped, and the rest still count.
RZTripAssistant::Changes RZTripAssistant::changesFromList(const QVariantList &saved)
{
    Changes changes;
    for (const QVariant &entry : saved) {
        const QVariantMap change = entry.toMap();
        if (const auto place = RZLocationRecord::fromDictionary(change))
            changes.push_back(
                {*place, boolForKey(change, "saved"), stringForKey(change, "resvana"), boolForKey(change, "sent")});
    }
    return changes;
}

// The three values of the change stand beside the place's own keys in one flat map.
// changesFromList reads the same keys, both from the guide's file and from the changes put away
// for a user, so they have to be changed together.
QVariantList RZTripAssistant::listFromChanges(const Changes &changes)
{
    QVariantList saved;
    for (const auto &[place, isSaved, resvana, wasSent] : changes) {
        QVariantMap entry = place.asDictionary();
        entry.insert({{"saved", isSaved}, {"resvana", resvana}, {"sent", wasSent}});
        saved += entry;
    }
    return saved;
}

QString RZTripAssistant::resvanaID() const
{
    const QStringList ofAccount = GuideStays::instance()->accountResvanaIDsForUFI(ufi_);
    const auto stay = GuideStays::instance()->currentResvanaInfoForUFI(ufi_);
    // The current stay comes first if it belongs to the account, then the account's first
    // reservation. Without any the result is empty, and the change waits.
    return stay && ofAccount.contains(stay->resvanaID) ? stay->resvanaID : ofAccount.value(0);
}

void RZTripAssistant::savePlace(const RZLocationRecord &place)
{
    trackPredefinedGoal("city_guides_saved_place_added");
    RZTravelGuidesGoalTracking::sharedInstance().trackGuideUsagePoint();
    // Only a change of the local list is queued; the goals above count every call.
    if (places_->savePlace(place))
        enqueue(place, true);
}

void RZTripAssistant::removeSavedPlace(const RZLocationRecord &place)
{
    if (places_->removeSavedPlace(place))
        enqueue(place, false);
}

void RZTripAssistant::enqueue(const RZLocationRecord &place, bool isSaved)
{
    const QString resvana = resvanaID();
    Changes changes = pending_;
    // A place has to keep a single entry here. A save that was never sent and is then undone
    // disappears, and the server hears of neither. If the save was sent without a confirmation,
    // its entry turns into a removal that keeps the sent mark.
    const auto earlier = std::ranges::find(changes, place, &Change::place);
    // The server may have made a change that was sent, even without a response, so the opposite change has to follow
    // it.
    if (earlier == changes.end())
        changes.push_back({place, isSaved, resvana});
    else if (earlier->isSaved != isSaved && !earlier->wasSent && !isSynchronising())
        changes.erase(earlier);
    else
        *earlier = {place, isSaved, resvana, earlier->wasSent};
    // The change is recorded even while the synchronisation is switched off; only the sending
    // depends on the experiment.
    setPending(changes);
    if (isSavedPlacesSyncEnabled())
        processQueueLater();
}

void RZTripAssistant::processQueueLater()
{
    // Each new change starts the delay again, so several in a row go out in one batch.
    queueFillDelayTimer_ = Clock::after(queueFillDelay, [this] { processQueue(); });
}

void RZTripAssistant::setPending(const Changes &changes)
{
    // After construction the pending list is replaced only here, which keeps the file equal to the
    // memory and avoids writing an unchanged list.
    if (changes == pending_)
        return;
    pending_ = changes;
    writeInGuideFolder(ufi_, pendingPlacesFile(ufi_), listFromChanges(pending_));
}

void RZTripAssistant::processQueue()
{
    queueFillDelayTimer_.end();
    // The handles hold one request each, so a new batch has to wait for the running ones.
    if (isSynchronising())
        return processQueueLater();
    const QStringList ofAccount = GuideStays::instance()->accountResvanaIDsForUFI(ufi_);
    Changes changes = pending_, saved, removed;
    // A change may have been queued without a reservation, or its reservation may have left the
    // account. It gets the present one, and if there is none it stays unsent.
    for (Change &change : changes) {
        if (!ofAccount.contains(change.resvanaID)) // the server would refuse it
            change.resvanaID = resvanaID();
        change.wasSent |= !change.resvanaID.isEmpty();
    }
    // The sent marks are stored before the requests start. If the app ends before the response,
    // the next run still knows that the server may have these changes.
    setPending(changes);
    // This only shortens the local copy: changes without a reservation remain in the pending list.
    std::erase_if(changes, [](const Change &change) { return change.resvanaID.isEmpty(); });
    std::ranges::partition_copy(changes, std::back_inserter(saved), std::back_inserter(removed), &Change::isSaved);
    send(saved, save_);
    send(removed, removal_);
}

void RZTripAssistant::send(const Changes &changes, RequestHandle &request)
{
    if (changes.empty())
        return;
    const QStringList allResvanas = GuideStays::instance()->accountResvanaIDsForUFI(ufi_);
    QVariantList points;
    for (const auto &[place, isSaved, resvana, wasSent] : changes) {
        QStringList resvanas{resvana};
        if (!isSaved) // other stays may have the place too
            resvanas += allResvanas;
        // With the account's reservations A and B, the removal of a place saved for A starts as A,
        // A, B and gives two points, while a save for A gives one.
        resvanas.removeDuplicates();
        for (const QString &number : resvanas)
            points +=
                QVariantMap{{"bn", number}, {"poi_type", remoteLocationType(place.type)}, {"poi_id", place.identifier}};
    }
    // The lambda is generic because the two requests have different types. The handle goes into
    // save_ or removal_, whichever the caller passed.
    const auto post = [&](auto config) {
        config.setHTTPMethod(RZKHTTPMethod::POST);
        config.sendJSONFormattedRequest = true;
        request = backend().send(config, [this, changes](const QVariant &answer, const Error &error) {
            // Anything but a list with the single entry "ok" counts as a failure, which leaves the
            // changes pending.
            const bool isConfirmed = answer.toStringList() == QStringList{"ok"};
            didFinishSynchronisingPlaces(changes, error || isConfirmed ? error : badResponseError());
        });
    };
    // The first change decides for all, so a batch must not mix saves and removals.
    if (changes.front().isSaved)
        post(RZKMyTripSavePOIsRequestConfig(points));
    else
        post(RZKMyTripRemovePOIsRequestConfig(points));
}

void RZTripAssistant::didFinishSynchronisingPlaces(const Changes &sent, const Error &error)
{
    // After a failure they are sent with the next change, or when the guide is opened again.
    if (error)
        return;
    // Only entries equal to a sent one are dropped. If the user removed a place while its save was
    // under way, the entry is now a removal, differs from the sent save, and goes out next.
    Changes changes = pending_;
    std::erase_if(changes, [&](const Change &change) { return std::ranges::find(sent, change) != sent.end(); });
    setPending(changes);
    if (!changes.empty())
        processQueue();
}

void RZTripAssistant::synchronise()
{
    const QStringList resvanas = GuideStays::instance()->accountResvanaIDsForUFI(ufi_);
    if (!isSavedPlacesSyncEnabled() || resvanas.isEmpty() || isSynchronising())
        return;
    // The delayed sending isn't needed now: each outcome of the fetch either sends the pending
    // changes or finds them settled.
    queueFillDelayTimer_.end();
    const RZKMyTripGetSavedPOIsRequestConfig request(resvanas);
    fetch_ = backend().send(request, [this, resvanas](const QVariant &answer, const Error &error) {
        QVariantList entries;
        // One reservation without a list spoils the whole answer, since its places would seem to
        // be missing on the server. Then nothing is merged and only the pending changes are sent.
        for (const QString &resvana : resvanas) {
            const QVariant places = answer.toMap().value(resvana);
            if (error || places.typeId() != QMetaType::QVariantList)
                return processQueue();
            entries += places.toList();
        }
        const auto content = GuideContentStore::instance().contentForUFI(ufi_);
        std::vector<RZLocationRecord> remote;
        for (const QVariant &entry : entries) {
            for (const GuidePlaceKind kind : {GuidePlaceKind::Landmark, GuidePlaceKind::Restaurant,
                                              GuidePlaceKind::District, GuidePlaceKind::CitySecret}) {
                if (remoteLocationType(kind) != entry.toMap()["type"].toString())
                    continue;
                const RZLocationRecord record{kind, longLongForKey(entry.toMap(), "id")};
                // Places that the guide's content doesn't know are ignored.
                const auto place = content ? content->locationForRecord(record) : nullptr;
                // Several reservations can list the same place. It must count once, because the
                // comparisons in the merge also compare how often a place occurs.
                if (place && std::ranges::find(remote, record) == remote.end())
                    remote.push_back(place->locationRecord);
            }
        }
        mergeWithRemotePlaces(remote);
    });
}

void RZTripAssistant::mergeWithRemotePlaces(const std::vector<RZLocationRecord> &remote)
{
    // This refers to the live list, so the additions are collected in a copy and set after the
    // loops.
    const std::vector<RZLocationRecord> &local = places_->orderedSavedPlaces();
    const auto sameSet = [](const auto &a, const auto &b) { return std::ranges::is_permutation(a, b); };
    // What the server has if it knows every change but the pending ones. It may know those that were sent, so their
    // places aren't compared.
    std::vector<RZLocationRecord> expected = local, compared = remote;
    // With A and B saved here, and an unsent save of B and removal of C pending, the server is
    // expected to have A and C. If the save of B was sent, B is taken out of the server's list as
    // well, so it matches with or without B.
    for (const auto &[place, isSaved, resvana, wasSent] : pending_) {
        if (wasSent)
            std::erase(compared, place);
        if (isSaved)
            std::erase(expected, place);
        else if (!wasSent)
            expected.push_back(place);
    }
    // The server already has the same places in some order, so no pending change has anything left
    // to tell it.
    if (sameSet(local, remote))
        return setPending({});
    // Only the pending changes make the difference, so sending them is enough and the local list
    // stays.
    if (sameSet(expected, compared))
        return processQueue();

    // Both sides have changed: a place that either has stays saved, unless the user has removed it here.
    std::vector<RZLocationRecord> merged = local;
    // For example, A is saved here, the server has B and C, and a removal of B is pending. The
    // result is A and C, with a save of A and the removal of B left to send.
    Changes unsent;
    const QString resvana = resvanaID();
    for (const RZLocationRecord &place : local) {
        if (std::ranges::find(remote, place) == remote.end())
            unsent.push_back({place, true, resvana});
    }
    for (const RZLocationRecord &place : remote) {
        if (places_->contains(place))
            continue;
        const auto removal = std::ranges::find(pending_, place, &Change::place);
        if (removal == pending_.end())
            merged.push_back(place);
        else
            unsent.push_back(*removal);
    }
    // Setting the list directly queues nothing, so places taken over from the server aren't sent
    // back to it.
    places_->setOrderedSavedPlaces(merged);
    setPending(unsent);
    trackCustomGoal(1, "guide_saved_places_sync_iphone");
    processQueue();
}

void RZTripAssistant::putAwayPlaces()
{
    // Read before the key is removed, as the changes are filed under this number.
    const QString user = QString::number(UserDefaults::standard()->integer(userKey));
    UserDefaults::standard()->remove(userKey);
    QVariantMap changes;
    QDirIterator guides(offlineGuidesFolder(), QDir::Dirs | QDir::NoDotAndDotDot);
    while (guides.hasNext()) {
        guides.next();
        // A folder whose name isn't a number gives 0 and is passed over. For the others forUFI
        // also loads guides that weren't opened in this run.
        const qint64 ufi = guides.fileName().toLongLong();
        const QVariantList taken = ufi == 0 ? QVariantList() : forUFI(ufi)->takeChanges();
        if (!taken.isEmpty())
            changes.insert(guides.fileName(), taken);
    }
    QVariantMap ofUsers = changesOfUsers();
    if (!changes.isEmpty())
        ofUsers.insert(user, changes);
    setChangesOfUsers(ofUsers);
    DispatchQueue::main().async(removeUnusedHotelPhotos); // after the user's reservations
}

QVariantList RZTripAssistant::takeChanges()
{
    // A screen can still own the assistant, and a response would bring the user's places back.
    for (RequestHandle *request : {&fetch_, &save_, &removal_})
        request->cancel();
    // Copied before both lists are cleared below, which leaves the city empty for the next user.
    Changes unsent = pending_;
    // The whole list is taken as saves, since it couldn't be fetched again. Their reservation is
    // empty until processQueue fills it in.
    if (!isSavedPlacesSyncEnabled()) // the server has none of the places
        unsent = mapped(places_->orderedSavedPlaces(), [](const auto &place) { return Change{place, true, {}}; });
    setPending({});
    places_->setOrderedSavedPlaces({});
    return listFromChanges(unsent);
}

void RZTripAssistant::putBackChanges(const QVariantList &taken)
{
    const auto isSaved = [](const QVariant &change) { return boolForKey(change.toMap(), "saved"); };
    const QVariantList savedMeanwhile = listFromPlaces(places_->orderedSavedPlaces());
    // Taken saves return to the list ahead of the places saved meanwhile, and taken removals only
    // to the pending changes. Places that the server had confirmed aren't among them; the next
    // merge brings those.
    places_->setOrderedSavedPlaces(placesFromList(filtered(taken, isSaved) + savedMeanwhile));
    setPending(changesFromList(taken + listFromChanges(pending_)));
}

void RZTripAssistant::userDidSignIn()
{
    const qint64 before = UserDefaults::standard()->integer(userKey), now = RequestIdentity::current().userID;
    // Without a former user, what was saved on the device stays and passes to the one who signs
    // in.
    if (before != 0 && before != now)
        putAwayPlaces();
    // This has to follow putAwayPlaces, which reads the former number and removes the key.
    UserDefaults::standard()->set(userKey, now);

    QVariantMap ofUsers = changesOfUsers();
    // take() also removes the user's entry from the map, and the rest is stored before the changes
    // are put back, so they aren't restored a second time at the next sign-in.
    const QVariantMap changes = ofUsers.take(QString::number(now)).toMap();
    if (changes.isEmpty())
        return;
    setChangesOfUsers(ofUsers);
    for (const auto &[ufi, taken] : changes.asKeyValueRange())
        forUFI(ufi.toLongLong())->putBackChanges(taken.toList());
}
