#include "Core/Stores/Reservations/ResvanaCloudBase.h"

#include "Core/Messaging/Feature/P2GExperiment.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/Reservations/ResvanaCloudError.h"
#include "Core/Stores/Reservations/Server/ResvanaRequests.h"
#include "Core/Stores/Reservations/Server/ResvanaResponses.h"
#include "FoundationExtensions/Sequences.h"

ResvanaCloudBase::ResvanaCloudBase(std::shared_ptr<HotelCloud> hotelCloud, const QString &keyName, Callbacks callbacks)
    : persistence_(keyName), hotelCloud_(std::move(hotelCloud)), callbacks_(std::move(callbacks))
{
}

void ResvanaCloudBase::enqueueAction(std::function<void()> start, ResvanasCompletion completion)
{
    actions_.push_back({std::move(start), std::move(completion)});
    if (actions_.size() == 1)
        startFirstAction();
}

void ResvanaCloudBase::startFirstAction()
{
    resumer()(std::move(actions_.front().start));
}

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
        action.isRunning = !action.waiting.empty();
        callbacks_.activityChanged();
    });
    action.isRunning = true;
    callbacks_.activityChanged();
}

void ResvanaCloudBase::finishAction(const CompletedResvanas &resvanas, const Error &error)
{
    const ResvanasCompletion completion = std::move(actions_.front().completion);
    actions_.pop_front();
    if (!actions_.empty())
        startFirstAction();
    if (completion)
        completion(resvanas, error);
}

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
            resume([next = parse(content), status = p2gFeatureStatusFromGetMyResvanaCall(content)] {
                P2GExperiment *const messaging = status ? P2GExperiment::sharedExperiment() : nullptr;
                if (messaging)
                    messaging->updateWithInVariant(boolForKey(*status, "is_enabled"),
                                                   boolForKey(*status, "was_enabled"));
                next();
            });
        });
}

CompletedResvanas ResvanaCloudBase::restore(const QList<QVariantMap> &dictionaries)
{
    CompletedResvanas restored;
    for (const QVariantMap &saved : dictionaries) {
        if (auto resvana = RZCompletedResvana::fromSavedDictionary(saved); resvana && resvana->hotelIdentifier)
            restored.push_back(std::move(resvana));
    }
    return restored;
}

void ResvanaCloudBase::loadPersistedResvanas()
{
    enqueueAction([this] {
        persistence_.getPersistedResvanas([this, resume = resumer()](const QVariantMap &saved, const Error &error) {
            QMap<QString, QString> pending;
            for (const auto &[number, entry] : saved.asKeyValueRange()) {
                if (const QVariantMap values = entry.toMap(); values.value("pending").toBool())
                    pending.insert(number, values.value("pincode").toString());
            }
            resume([this, pending, error, restored = restore(mapped(saved.values(), &QVariant::toMap))] {
                loadFailed_ = bool(error);
                pendingPins_.insert(pending);
                merge(restored, MergeMode::Add, [this](const auto &) { finishAction(); });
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
    const auto start = [this, number] {
        if (const auto stored = resvanas_.find(number); stored != resvanas_.end())
            return downloadResvanas({{number, stored->second->resvana_pincode}});
        finishAction({}, resvanaCloudError(ResvanaNotFound));
    };
    enqueueAction(start, std::move(completion));
}

void ResvanaCloudBase::addResvanas(const QStringList &numbers, const QStringList &pins,
                                   const std::optional<RZGuestDetails> &guest, ResvanasCompletion completion)
{
    QMap<QString, QString> pinsByNumber;
    for (qsizetype index = 0; index < numbers.size(); ++index) {
        if (!numbers[index].isEmpty() && !pins.value(index).isEmpty())
            pinsByNumber.insert(numbers[index], pins[index]);
    }
    if (guest) {
        pendingPins_.insert(pinsByNumber);
        persistence_.modify([pinsByNumber](QVariantMap &saved) {
            for (const auto &[number, pin] : pinsByNumber.asKeyValueRange()) {
                if (!saved.contains(number))
                    saved.insert(number, QVariantMap{{"pincode", pin}, {"pending", true}});
            }
        });
    }
    enqueueAction([=, this] { downloadResvanas(pinsByNumber, guest); }, std::move(completion));
}

void ResvanaCloudBase::downloadResvanas(const QMap<QString, QString> &pinsByNumber,
                                        const std::optional<RZGuestDetails> &guest)
{
    if (pinsByNumber.isEmpty())
        return finishAction({}, resvanaCloudError(ResvanaNotFound));
    send(requestForResvanas(pinsByNumber.keys(), pinsByNumber.values()), [this, guest](const QVariant &content) {
        const auto withGuest = [&](const QVariantMap &each) {
            return guest ? resvanaByMergingResvana(each, *guest) : each;
        };
        return [this, downloaded = restore(mapped(resvanasFromGetMyResvanasCall(content), withGuest))] {
            if (downloaded.empty())
                return finishAction({}, resvanaCloudError(ResvanaNotFound));
            mergeAndPersist(downloaded, MergeMode::Add, [this](const auto &merged) { finishAction(merged); });
        };
    });
}

void ResvanaCloudBase::mergeAndPersist(const CompletedResvanas &downloaded, MergeMode mode, Merged next)
{
    persist(downloaded);
    merge(downloaded, mode, std::move(next));
}

void ResvanaCloudBase::persist(const CompletedResvanas &resvanas)
{
    QVariantMap entries;
    for (const auto &resvana : resvanas) {
        entries.insert(resvana->resvana_id, resvana->savedDictionary());
        pendingPins_.remove(resvana->resvana_id);
    }
    if (!entries.isEmpty())
        persistence_.modify([entries](QVariantMap &saved) { saved.insert(entries); });
}

void ResvanaCloudBase::storeAttractionPass(const QString &number, const QVariantMap &pass)
{
    const auto resvana = resvanas_.find(number);
    if (resvana == resvanas_.end())
        return;
    resvana->second->updateAttractionPass(pass);
    persist({resvana->second});
    callbacks_.resvanasChanged();
}

void ResvanaCloudBase::merge(const CompletedResvanas &resvanas, MergeMode mode, Merged next)
{
    if (resvanas.empty() && mode == MergeMode::Add)
        return next({});
    const auto hotelID = [](const auto &resvana) { return int(*resvana->hotelIdentifier); };
    const auto ids = mapped(resvanas, hotelID);
    hotelsRequest_ =
        hotelCloud_->getHotels(ids, [=, this, resume = resumer()](const HotelsByID &hotels, const Error &) {
            for (const auto &resvana : resvanas) {
                const auto found = hotels.find(hotelID(resvana));
                resvana->attachHotel(found != hotels.end() ? found->second : hotelCloud_->hotelForID(hotelID(resvana)));
            }
            resume([=, this] {
                // An observer may end the session, which aborts this action.
                const int abortCount = abortCount_;
                store(resvanas, mode);
                if (abortCount == abortCount_)
                    next(resvanas);
            });
        });
}

void ResvanaCloudBase::attachHotels()
{
    for (const auto &[number, resvana] : resvanas_) {
        if (auto hotel = hotelCloud_->hotelForID(int(*resvana->hotelIdentifier)))
            resvana->attachHotel(std::move(hotel));
    }
}

void ResvanaCloudBase::store(const CompletedResvanas &resvanas, MergeMode mode)
{
    const ResvanasByNumber before = mode == MergeMode::Replace ? std::exchange(resvanas_, {}) : resvanas_;
    for (const auto &resvana : resvanas)
        resvanas_[resvana->resvana_id] = resvana;
    const auto isUnchanged = [](const auto &a, const auto &b) {
        return a.second->savedDictionary() == b.second->savedDictionary();
    };
    if (!std::ranges::equal(before, resvanas_, isUnchanged))
        callbacks_.resvanasChanged();
}

void ResvanaCloudBase::removePersistedResvana(const QString &number)
{
    pendingPins_.remove(number);
    persistence_.modify([number](QVariantMap &saved) { saved.remove(number); });
    if (resvanas_.erase(number) > 0)
        callbacks_.resvanasChanged();
}

void ResvanaCloudBase::removeAllPersistedResvanas()
{
    pendingPins_.clear();
    persistence_.removeAll();
    store({}, MergeMode::Replace);
}
