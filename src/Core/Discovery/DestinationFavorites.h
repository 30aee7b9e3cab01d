#pragma once

#include "Core/DataModel/Locations/Location.h"
#include "Core/DataModel/Responses/Destinations/RZJSONFavoriteDestinationInfo.h"
#include "Core/Networking/RZMobileBackendService.h"

#include <deque>

// The signed-in user's favourite destinations. A change shows at once in "favorites", which every heart observes, and
// is then sent; if the server refuses it, it is taken back. What an expired session has kept from being made is made
// when the same user signs in again. Main thread only.
class DestinationFavorites : public Object
{
public:
    using List = RZJSONList<RZJSONFavoriteDestinationInfo>;
    // Gets an error if the change wasn't made, as while signed out. It may run after the screen has closed, and doesn't
    // run if the session ends first.
    using Completion = std::function<void(const Error &)>;

    static const std::shared_ptr<DestinationFavorites> &instance();
    DestinationFavorites();
    const Fields &fields() const override;

    bool isSignedIn() const;
    const List &favorites() const { return favorites_; }
    bool contains(const UfiWithType &place) const;
    int visitedCount() const;

    // Cancels the previous request. Does nothing while signed out.
    void load(Completion completion = {});

    void add(const Location &place, const QUrl &photo, Completion completion);
    void remove(const UfiWithType &place, Completion completion);
    // Notes that the user was there today, or wasn't there.
    void setVisited(const UfiWithType &place, bool isVisited, Completion completion);

private:
    enum class Action { Add, Remove, Visit, Unvisit };
    struct Change
    {
        Action action;
        std::shared_ptr<const RZJSONFavoriteDestinationInfo> place;
        Completion completion;

        bool isMadeIn(const List &list) const;
        void applyTo(List &list) const;
    };

    void restore();
    void enqueue(Change change);
    void sendNext();
    void sent(bool isAccepted, const Error &error);
    // Ends the first change.
    void finish(const Error &error);
    RequestHandle requestList(Completion completion);
    void show();
    void store() const;

    List confirmed_; // as the server has them
    List favorites_; // with the changes that are on their way
    std::deque<Change> changes_, ofExpiredSession_;
    int finishedChanges_ = 0;
    RequestHandle listRequest_, changeRequest_;
    Subscription sessionEnd_, userChange_, profileChanges_;
};
