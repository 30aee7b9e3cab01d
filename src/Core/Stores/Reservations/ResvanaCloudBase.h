#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Stores/Reservations/ResvanasPersistence.h"
#include "Platform/Foundation/RequestHandle.h"

#include <deque>

class HotelCloud;
class RZKRequisition;

// Receives the reservations that the call downloaded. May be empty.
using ResvanasCompletion = std::function<void(const CompletedResvanas &, const Error &)>;

// The common part of the device and account stores: reservations by number, their saved form, and a queue that runs
// one asynchronous action at a time. Main thread only.
class ResvanaCloudBase : public Object
{
public:
    struct Callbacks
    {
        std::function<void()> resvanasChanged;
        std::function<void()> activityChanged; // a refresh or a page download started or ended
    };
    using ResvanasByNumber = std::map<QString, std::shared_ptr<RZCompletedResvana>>;

    const ResvanasByNumber &resvanasForIdentifiers() const { return resvanas_; }
    bool isRefreshingResvanas() const { return refresh_.isRunning; }

    // False for one to which the server couldn't give a number and a PIN yet. It can't be downloaded.
    static bool isNumbered(const RZCompletedResvana &resvana);

    void loadPersistedResvanas();
    // Takes the properties from their store again.
    void attachHotels();
    // Fails with ResvanaNotFound if the store doesn't hold the reservation.
    void refreshResvana(const QString &number, ResvanasCompletion completion);
    // Fails with ResvanaNotFound if the server knows none of them.
    void addResvanas(const QStringList &numbers, const QStringList &pins, ResvanasCompletion completion);
    // Stores a reservation that was just made as the device knows it, and then downloads it. Each refresh asks for it
    // until it arrives. If the server gave it no number, it stays until a reservation of the same stay arrives.
    void addNewResvana(const RZCompletedResvana &made, ResvanasCompletion completion);
    // Does nothing if the store doesn't hold the reservation.
    void changeRecord(const QString &number, const ResvanasPersistence::Change &change);
    // Call when the response to a running download will be outdated.
    void repeatRunningDownload() { ++recordChanges_; }
    void whenSaved(std::function<void()> saved) const { persistence_.whenSaved(std::move(saved)); }
    void waitUntilSaved() const { persistence_.waitUntilSaved(); }

protected:
    using Merged = std::function<void(const CompletedResvanas &)>;
    // One action whose result goes to every caller that asked while it ran.
    struct SharedAction
    {
        bool isRunning = false;
        std::vector<ResvanasCompletion> waiting;
    };

    ResvanaCloudBase(std::shared_ptr<HotelCloud> hotelCloud, const QString &keyName, Callbacks callbacks);

    // `start` runs after all earlier actions have finished, and must lead to one call of finishAction().
    void enqueueAction(std::function<void()> start, ResvanasCompletion completion = {});
    void joinAction(SharedAction &action, std::function<void()> start, ResvanasCompletion completion);
    void finishAction(const CompletedResvanas &resvanas = {}, const Error &error = {});
    // Cancels the running action and fails it and all queued ones.
    void abortActions(const Error &error);

    // The steps of an action. A failed request finishes the action with its error.
    // `parse` runs off the main thread and returns the next step.
    void send(const RZKRequisition &request, std::function<std::function<void()>(const QVariant &)> parse);
    // The outdated ones leave the store, but not the disk.
    void mergeAndPersist(const CompletedResvanas &downloaded, const CompletedResvanas &outdated, Merged next);
    // Finishes the action.
    void downloadResvanas(const QMap<QString, QString> &pins);
    // Of all that can be downloaded, the pending ones included.
    QMap<QString, QString> pinsByNumber() const;

    // Without those that were made but never downloaded.
    CompletedResvanas downloadedBefore() const;
    void persist(const CompletedResvanas &resvanas);
    void store(const CompletedResvanas &resvanas, const CompletedResvanas &outdated = {});
    void removePersistedResvana(const QString &number);
    void removeAllPersistedResvanas();
    void reloadIfLoadFailed();
    // Leaves the load to reloadIfLoadFailed().
    void postponeLoad() { loadFailed_ = true; }
    bool isEmptyAndIdle() const { return resvanas_.empty() && pendingPins_.isEmpty() && actions_.empty(); }

    // Thread-safe. Skips dictionaries that are invalid or have no property.
    static CompletedResvanas restore(const QList<QVariantMap> &dictionaries);

    const ResvanasPersistence persistence_;
    SharedAction refresh_;
    QMap<QString, QString> pendingPins_; // of reservations that were made but never downloaded
    int recordChanges_ = 0;              // a download that began before the last one has former values, and is repeated

private:
    struct Action
    {
        std::function<void()> start;
        ResvanasCompletion completion;
    };

    void startFirstAction();
    // Returns a function, callable on any thread, that runs a step on the main thread unless the action was aborted.
    std::function<void(std::function<void()>)> resumer();
    void merge(const CompletedResvanas &resvanas, const CompletedResvanas &outdated, Merged next);
    void removeUnnumberedResvanaIfIn(const CompletedResvanas &received);

    const std::shared_ptr<HotelCloud> hotelCloud_;
    const Callbacks callbacks_;
    const DispatchQueue networkCompletionQueue_{"ResvanaResponses"};
    ResvanasByNumber resvanas_;
    bool loadFailed_ = false;
    std::deque<Action> actions_; // the first one is running
    int abortCount_ = 0;
    RequestHandle request_, hotelsRequest_;
};
