/*
 * Keeps reservations by number in memory and on disk, and runs the asynchronous work on them as a
 * queue of actions. A download goes from send() through its parse step to persist(), then to
 * merge(), which fetches the properties and calls store(); finishAction() ends it and starts the
 * next action. Steps return to the main thread through resumer(), which drops those of an aborted
 * action. If data changes while a response is awaited, recordChanges_ makes the download start
 * over; while properties are awaited, merge() leaves out reservations whose stored object was
 * replaced.
 */
#include "Core/Stores/Reservations/ResvanaCloudBase.h"

#include "Core/DataModel/CompletedReservation/NewResvanaRecord.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Messaging/Feature/P2GExperiment.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/Reservations/ResvanaCloudError.h"
#include "Core/Stores/Reservations/Server/MyResvanaRequests.h"
#include "Core/Stores/Reservations/Server/ResvanaResponses.h"
#include "Core/Support/TypedValues.h"
#include "FoundationExtensions/Sequences.h"

namespace {

// The number or PIN of a reservation for which the server had none yet.
const QString unnumbered = QStringLiteral("0");

bool areKnown(const QString &number, const QString &pin)
{
    return number != unnumbered && pin != unnumbered;
}

bool isPending(const QVariantMap &saved)
{
    return boolForKey(saved, "pending");
}

bool isSameStay(const RZCompletedResvana &a, const RZCompletedResvana &b)
{
    return a.hotelIdentifier == b.hotelIdentifier && a.checkin == b.checkin && a.checkout == b.checkout;
}

} // namespace

ResvanaCloudBase::ResvanaCloudBase(std::shared_ptr<HotelCloud> hotelCloud, const QString &keyName, Callbacks callbacks)
    : persistence_(keyName), hotelCloud_(std::move(hotelCloud)), callbacks_(std::move(callbacks))
{
}

bool ResvanaCloudBase::isNumbered(const RZCompletedResvana &resvana)
{
    return areKnown(resvana.resvana_id, resvana.resvana_pincode);
}

void ResvanaCloudBase::enqueueAction(std::function<void()> start, ResvanasCompletion completion)
{
    actions_.push_back({std::move(start), std::move(completion)});
    if (actions_.size() == 1)
        startFirstAction();
}

// Even the first step is posted to the main queue, so no action finishes before the call that
// enqueued it returns. joinAction() relies on this when it sets `isRunning` after enqueueAction().
void ResvanaCloudBase::startFirstAction()
{
    resumer()(std::move(actions_.front().start));
}

// Takes the abort count at the time of the call, so call it on the main thread while the action
// runs, not in a response. If the count is 2 then and abortActions() makes it 3, later steps do
// nothing.
std::function<void(std::function<void()>)> ResvanaCloudBase::resumer()
{
    const auto run = guarded(this, [this, abortCount = abortCount_](const std::function<void()> &step) {
        if (abortCount == abortCount_)
            step();
    });
    return [run](std::function<void()> step) {
        DispatchQueue::main().async([run, step = std::move(step)] { run(step); });
    };
}

void ResvanaCloudBase::joinAction(SharedAction &action, std::function<void()> start, ResvanasCompletion completion)
{
    action.waiting.push_back(std::move(completion));
    if (action.waiting.size() > 1)
        return;
    enqueueAction(std::move(start), [this, &action](const CompletedResvanas &resvanas, const Error &error) {
        // Taken out first, so that a call from one of these completions starts a new run.
        for (const ResvanasCompletion &waiting : std::exchange(action.waiting, {})) {
            if (waiting)
                waiting(resvanas, error);
        }
        // A completion above may have joined again. Its new run is already queued then, and must
        // still show as running.
        action.isRunning = !action.waiting.empty();
        callbacks_.activityChanged();
    });
    action.isRunning = true;
    callbacks_.activityChanged();
}

// The order matters. The entry leaves the queue and the next action starts before the completion
// runs: if a completion could enqueue into the empty queue first, its action would be started
// twice here.
void ResvanaCloudBase::finishAction(const CompletedResvanas &resvanas, const Error &error)
{
    const ResvanasCompletion completion = std::move(actions_.front().completion);
    actions_.pop_front();
    if (!actions_.empty())
        startFirstAction();
    if (completion)
        completion(resvanas, error);
}

// The count goes up first, so that steps already posted do nothing. The queue is emptied before
// the completions run, so that one of them can enqueue a new action without losing it.
void ResvanaCloudBase::abortActions(const Error &error)
{
    ++abortCount_;
    request_.cancel();
    hotelsRequest_.cancel();
    for (const Action &action : std::exchange(actions_, {})) {
        if (action.completion)
            action.completion({}, error);
    }
}

void ResvanaCloudBase::send(const RZKRequisition &request, std::function<std::function<void()>(const QVariant &)> parse)
{
    request_ = backend().send(
        request, networkCompletionQueue_,
        [this, resume = resumer(), parse = std::move(parse)](const QVariant &content, const Error &error) {
            if (error)
                return resume([this, error] { finishAction({}, error); });
            // parse() is called on the network queue, while this capture is built; only the step
            // that it returns runs on the main thread.
            resume([next = parse(content), status = p2gFeatureStatusFromGetMyResvanaCall(content)] {
                P2GExperiment *const messaging = status ? P2GExperiment::sharedExperiment() : nullptr;
                if (messaging)
                    messaging->updateWithInVariant(boolForKey(*status, "is_enabled"),
                                                   boolForKey(*status, "was_enabled"));
                next();
            });
        });
}

// Those without a property are dropped because merge() and attachHotels() read `hotelIdentifier`
// without asking whether it is set.
CompletedResvanas ResvanaCloudBase::restore(const QList<QVariantMap> &dictionaries)
{
    CompletedResvanas restored;
    for (const QVariantMap &saved : dictionaries) {
        if (auto resvana = RZCompletedResvana::fromSavedDictionary(saved); resvana && resvana->hotelIdentifier)
            restored.push_back(std::move(resvana));
    }
    return restored;
}

// A failed load still finishes its action without an error, so the queue goes on. Only
// `loadFailed_` remembers it.
void ResvanaCloudBase::loadPersistedResvanas()
{
    enqueueAction([this] {
        persistence_.getPersistedResvanas([this, resume = resumer()](const QVariantMap &saved, const Error &error) {
            QMap<QString, QString> pending;
            for (const auto &[number, entry] : saved.asKeyValueRange()) {
                const QString pin = entry.toMap().value("pincode").toString();
                if (isPending(entry.toMap()) && areKnown(number, pin))
                    pending.insert(number, pin);
            }
            resume([this, pending, error, restored = restore(mapped(saved.values(), &QVariant::toMap))] {
                loadFailed_ = bool(error);
                pendingPins_.insert(pending);
                merge(restored, {}, [this](const auto &) { finishAction(); });
            });
        });
    });
}

void ResvanaCloudBase::reloadIfLoadFailed()
{
    if (std::exchange(loadFailed_, false))
        loadPersistedResvanas();
}

void ResvanaCloudBase::refreshResvana(const QString &number, ResvanasCompletion completion)
{
    // The PINs are read when the action starts, so it sees what earlier actions added or removed.
    // If the number is gone by then, it fails without a request.
    const auto start = [this, number] {
        QMap<QString, QString> pins = pinsByNumber();
        pins.removeIf([&](const auto &each) { return each.key() != number; });
        downloadResvanas(pins);
    };
    enqueueAction(start, std::move(completion));
}

// Pairs that lack a number or a PIN are left out: numbers 12 and 34 with the single PIN 9 request
// only 12. If a number occurs twice, its last PIN counts.
void ResvanaCloudBase::addResvanas(const QStringList &numbers, const QStringList &pins, ResvanasCompletion completion)
{
    QMap<QString, QString> requested;
    for (qsizetype index = 0; index < numbers.size(); ++index) {
        if (!numbers[index].isEmpty() && !pins.value(index).isEmpty())
            requested.insert(numbers[index], pins[index]);
    }
    enqueueAction([=, this] { downloadResvanas(requested); }, std::move(completion));
}

void ResvanaCloudBase::addNewResvana(const RZCompletedResvana &made, ResvanasCompletion completion)
{
    const QString number = made.resvana_id;
    const QVariantMap record = savedDictionaryOfNewResvana(made);
    // A record already saved under this number is kept. The `unnumbered` entry is shared by all
    // that have no number, so there the newest replaces the former.
    persistence_.modify([number, record](QVariantMap &saved) {
        if (!saved.contains(number) || number == unnumbered)
            saved.insert(number, record);
    });
    if (const auto resvana = RZCompletedResvana::fromSavedDictionary(record); resvana && !resvanas_.contains(number)) {
        resvana->attachHotel(hotelCloud_->hotelForID(*resvana->hotelIdentifier));
        store({resvana});
    }
    if (!isNumbered(made))
        return completion({}, {});
    pendingPins_.insert(number, made.resvana_pincode);
    refreshResvana(number, std::move(completion));
}

QMap<QString, QString> ResvanaCloudBase::pinsByNumber() const
{
    QMap<QString, QString> pins = pendingPins_;
    for (const auto &[number, resvana] : resvanas_) {
        if (isNumbered(*resvana))
            pins.insert(number, resvana->resvana_pincode);
    }
    return pins;
}

void ResvanaCloudBase::downloadResvanas(const QMap<QString, QString> &pins)
{
    if (pins.isEmpty())
        return finishAction({}, resvanaCloudError(ResvanaNotFound));
    QMap<QString, QVariantMap> known;
    for (const auto &[number, resvana] : resvanas_) {
        if (pins.contains(number))
            known.insert(number, resvana->savedDictionary());
    }
    const auto parse = [=, this, changes = recordChanges_](const QVariant &content) {
        const auto withKnownValues = [&](const QVariantMap &each) {
            return resvanaByMergingResvana(each, known.value(each.value("id").toString()));
        };
        return [=, this, downloaded = restore(mapped(resvanasFromGetMyResvanasCall(content), withKnownValues))] {
            // The response was merged with `known` values that are outdated now. If the count was
            // 4 at the request and changeRecord() made it 5, the same PINs are requested again,
            // within the same action.
            if (changes != recordChanges_)
                return downloadResvanas(pins);
            if (downloaded.empty())
                return finishAction({}, resvanaCloudError(ResvanaNotFound));
            mergeAndPersist(downloaded, {}, [this](const auto &merged) { finishAction(merged); });
        };
    };
    send(requestForResvanas(pins.keys(), pins.values()), parse);
}

void ResvanaCloudBase::mergeAndPersist(const CompletedResvanas &downloaded, const CompletedResvanas &outdated,
                                       Merged next)
{
    // Saved first, so that an abort while the properties are being fetched doesn't lose the
    // download from the disk.
    persist(downloaded);
    merge(downloaded, outdated, std::move(next));
}

CompletedResvanas ResvanaCloudBase::downloadedBefore() const
{
    const auto resvanas = mapped(resvanas_, [](const auto &each) { return each.second; });
    return filtered(resvanas, [](const auto &each) { return !isPending(each->savedDictionary()); });
}

// Replaces saved records of the same numbers and leaves the others. A pending PIN is given up once
// its record is no longer pending.
void ResvanaCloudBase::persist(const CompletedResvanas &resvanas)
{
    QVariantMap entries;
    for (const auto &resvana : resvanas) {
        entries.insert(resvana->resvana_id, resvana->savedDictionary());
        if (!isPending(resvana->savedDictionary()))
            pendingPins_.remove(resvana->resvana_id);
    }
    if (!entries.isEmpty())
        persistence_.modify([entries](QVariantMap &saved) { saved.insert(entries); });
}

// Stores a new object instead of editing the old one, because merge() and store() notice a change
// only if the object was replaced. The raised count makes a running download start over. `change`
// must leave a record from which a reservation can be restored.
void ResvanaCloudBase::changeRecord(const QString &number, const ResvanasPersistence::Change &change)
{
    const auto stored = resvanas_.find(number);
    if (stored == resvanas_.end())
        return;
    ++recordChanges_;
    QVariantMap record = stored->second->savedDictionary();
    change(record);
    const auto changed = RZCompletedResvana::fromSavedDictionary(record);
    changed->attachHotel(stored->second->hotel);
    persist({changed});
    store({changed});
}

void ResvanaCloudBase::merge(const CompletedResvanas &resvanas, const CompletedResvanas &outdated, Merged next)
{
    if (resvanas.empty() && outdated.empty())
        return next({});
    const auto hotelID = [](const auto &resvana) { return *resvana->hotelIdentifier; };
    const auto ids = mapped(resvanas, hotelID);
    // Compares pointers, not values. One that was removed meanwhile counts as changed too, so it
    // isn't put back: its refresh finds no PIN and ends without a request.
    const auto changedMeanwhile = [this, before = resvanas_](const auto &each) {
        const auto former = before.find(each->resvana_id);
        return former != before.end() && std::ranges::count(resvanas_, *former) == 0;
    };
    // The error isn't looked at: reservations are stored even if their properties couldn't be
    // fetched.
    hotelsRequest_ = hotelCloud_->getHotels(ids, [=, this, resume = resumer()](const HotelsByID &, const Error &) {
        // Each gets its own copy, because members' perks differ between stays at one property.
        for (const auto &resvana : resvanas)
            resvana->attachHotel(hotelCloud_->hotelForID(hotelID(resvana)));
        resume([=, this] {
            for (const auto &resvana : filtered(resvanas, changedMeanwhile))
                refreshResvana(resvana->resvana_id, {}); // the stored one may lack other changes of this response
            // An observer may end the session, which aborts this action.
            const int abortCount = abortCount_;
            store(filtered(resvanas, std::not_fn(changedMeanwhile)), outdated);
            // After an abort, the front of the queue is gone or belongs to another action, which
            // `next` would finish by mistake.
            if (abortCount == abortCount_)
                next(resvanas);
        });
    });
}

// Edits the objects in place and reports no change. Where the property store has nothing, the
// present property stays.
void ResvanaCloudBase::attachHotels()
{
    for (const auto &[number, resvana] : resvanas_) {
        if (auto hotel = hotelCloud_->hotelForID(*resvana->hotelIdentifier))
            resvana->attachHotel(std::move(hotel));
    }
}

// The outdated ones are matched by object and go first, so a number in both lists keeps its new
// reservation. One change is reported at most, and none if the content is the same. Attach the
// properties before the call, because the comparison reads them.
void ResvanaCloudBase::store(const CompletedResvanas &resvanas, const CompletedResvanas &outdated)
{
    const ResvanasByNumber before = resvanas_;
    std::erase_if(resvanas_, [&](const auto &each) { return std::ranges::count(outdated, each.second) > 0; });
    for (const auto &resvana : resvanas)
        resvanas_[resvana->resvana_id] = resvana;
    removeUnnumberedResvanaIfIn(resvanas);
    const auto isUnchanged = [](const auto &a, const auto &b) {
        return a.second->savedDictionary() == b.second->savedDictionary()
            && hasLocation(*a.second->hotel) == hasLocation(*b.second->hotel); // the property may have arrived
    };
    if (!std::ranges::equal(before, resvanas_, isUnchanged))
        callbacks_.resvanasChanged();
}

// Matches by stay, as there is no number to compare: one for property 7 from 3 to 5 May goes when
// number 123 arrives with the same property and dates. Unnumbered ones in `received` are skipped,
// or storing one would remove it again.
void ResvanaCloudBase::removeUnnumberedResvanaIfIn(const CompletedResvanas &received)
{
    const auto unknown = resvanas_.find(unnumbered);
    if (unknown == resvanas_.end())
        return;
    const auto isIt = [&](const auto &each) {
        return each->resvana_id != unnumbered && isSameStay(*each, *unknown->second);
    };
    if (std::ranges::none_of(received, isIt))
        return;
    resvanas_.erase(unknown);
    persistence_.modify([](QVariantMap &saved) { saved.remove(unnumbered); });
}

// The pending PIN must go too, or pinsByNumber() would still offer the reservation for download.
void ResvanaCloudBase::removePersistedResvana(const QString &number)
{
    pendingPins_.remove(number);
    persistence_.modify([number](QVariantMap &saved) { saved.remove(number); });
    if (resvanas_.erase(number) > 0)
        callbacks_.resvanasChanged();
}

// Leaves the queue alone: a running action can still store its results. Memory is emptied before
// the callback, so observers find no reservations.
void ResvanaCloudBase::removeAllPersistedResvanas()
{
    pendingPins_.clear();
    persistence_.removeAll();
    if (!std::exchange(resvanas_, {}).empty())
        callbacks_.resvanasChanged();
}
