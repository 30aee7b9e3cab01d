#pragma once

#include "Core/Guides/Places/SavedPlaces.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

// Saves and removes places of a city's guide, and exchanges the changes with the account. The server keeps the places
// of each reservation. Changes are sent together, ten seconds after the last one, and stay in a file until the server
// has confirmed them; those made without a reservation wait for the next one. Main thread only.
class RZTripAssistant : public Object
{
public:
    // The same object for every screen of the city.
    static std::shared_ptr<RZTripAssistant> forUFI(qint64 ufi);
    explicit RZTripAssistant(qint64 ufi);

    void savePlace(const RZLocationRecord &place);
    void removeSavedPlace(const RZLocationRecord &place);

    // Merges the places that the account has for any stay in the city, and sends earlier changes. Does nothing without
    // a reservation.
    void synchronise();

    // After a sign-out, so that the next user doesn't see them. When the same user signs in again, what the server
    // doesn't have comes back: changes that weren't sent, or all places if they aren't synchronised. The photos of the
    // user's properties go for good.
    static void putAwayPlaces();
    // After a sign-in. The places stay during an expired session, but only for the same user.
    static void userDidSignIn();

private:
    // The last change of a place that the server hasn't confirmed.
    struct Change
    {
        RZLocationRecord place;
        bool isSaved;
        QString resvanaID;    // empty without a reservation
        bool wasSent = false; // this change or an earlier one of the place
        friend bool operator==(const Change &, const Change &) = default;
    };
    using Changes = std::vector<Change>;

    void enqueue(const RZLocationRecord &place, bool isSaved);
    void processQueueLater();
    void processQueue();
    void send(const Changes &changes, RequestHandle &request);
    void didFinishSynchronisingPlaces(const Changes &sent, const Error &error);
    void mergeWithRemotePlaces(const std::vector<RZLocationRecord> &remote);
    bool isSynchronising() const { return fetch_ || save_ || removal_; }
    void setPending(const Changes &changes);
    static Changes changesFromList(const QVariantList &saved);
    static QVariantList listFromChanges(const Changes &changes);
    // Empties the guide, and returns what the server doesn't have.
    QVariantList takeChanges();
    void putBackChanges(const QVariantList &taken);
    QString resvanaID() const;

    const qint64 ufi_;
    const std::shared_ptr<SavedPlaces> places_;
    Changes pending_;
    Subscription queueFillDelayTimer_;
    RequestHandle fetch_, save_, removal_;
};

// Whether saved places are exchanged with the account. Counts as an exposure to its experiment.
bool isSavedPlacesSyncEnabled();
