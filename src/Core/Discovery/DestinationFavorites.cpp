/*
 * Keeps the signed-in user's favorite destinations and shows each change at once, while the server
 * receives them one by one. confirmed_ holds what the server has accepted and is the only list
 * stored; favorites_ is rebuilt from it by replaying changes_ in order. The front of changes_ is
 * the one being sent: enqueue starts it if nothing else waits, sent handles the answer, and finish
 * removes it and starts the next. finishedChanges_ reveals whether a downloaded list may predate a
 * change.
 */
#include "Core/Discovery/DestinationFavorites.h"

#include "Core/DataModel/Responses/RZJSONSuccess.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/Requests/Wishlists/RZKUserFavouritesRequestConfig.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

using Favorite = RZJSONFavoriteDestinationInfo;

static const QString storedFavoritesKey = QStringLiteral("destination_favorites");

static auto positionIn(const DestinationFavorites::List &list, const Favorite &place)
{
    // The id and the type together identify a place; names, photos and visit dates don't count.
    return std::ranges::find_if(list, [&](const auto &each) {
        return each->object_id == place.object_id && each->object_type == place.object_type;
    });
}

static std::shared_ptr<Favorite> favoriteFor(const UfiWithType &place)
{
    auto favorite = std::make_shared<Favorite>();
    favorite->object_id = place.ufi;
    favorite->object_type = place.typeString();
    return favorite;
}

const std::shared_ptr<DestinationFavorites> &DestinationFavorites::instance()
{
    return singleton([] { return std::make_shared<DestinationFavorites>(); });
}

DestinationFavorites::DestinationFavorites()
    : sessionEnd_(AccountSession::onEnd([this](auto) {
          KeyValueStorage::defaultStorage().removeObjectForKey(storedFavoritesKey, KeyValueStorageAccountDomain);
          listRequest_.cancel();
          // A late answer would otherwise reach sent(), which takes the front of a queue that is
          // emptied below.
          changeRequest_.cancel();
          std::ranges::move(changes_, std::back_inserter(ofExpiredSession_));
          changes_.clear();
          confirmed_.clear();
          show();
      }))
{
    // Must run after the callback above and before the one below, or the next user would get the changes.
    userChange_ = AccountSession::onUserChange([this] { ofExpiredSession_.clear(); });
    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification, [this](const Notification &notice) {
        if (!UserProfileChange(notice.info).hasSignedIn())
            return;
        restore();
        // Sent again without the completion, because a change whose token was refused has already
        // reported its error through it.
        for (const Change &change : std::exchange(ofExpiredSession_, {}))
            enqueue({change.action, change.place, {}});
        load();
    });
    restore();
}

void DestinationFavorites::restore()
{
    if (!isSignedIn())
        return;
    const QVariant stored =
        KeyValueStorage::defaultStorage().objectForKey(storedFavoritesKey, KeyValueStorageAccountDomain);
    // Stored data that can't be read counts as an empty list until the next download.
    confirmed_ = RZJSONWrapper::fromJSONArray<Favorite>(stored).value_or(List());
    show();
}

const Fields &DestinationFavorites::fields() const
{
    // The name must match the one that show() announces.
    static const Fields table = Object::fields().with({observable("favorites")});
    return table;
}

bool DestinationFavorites::isSignedIn() const
{
    return RequestIdentity::current().isSignedIn();
}

bool DestinationFavorites::contains(const UfiWithType &place) const
{
    return positionIn(favorites_, *favoriteFor(place)) != favorites_.end();
}

int DestinationFavorites::visitedCount() const
{
    return int(std::ranges::count_if(favorites_, [](const auto &each) { return !each->last_been_there.isEmpty(); }));
}

// The list

void DestinationFavorites::load(Completion completion)
{
    if (isSignedIn())
        listRequest_ = requestList([this, completion, changes = finishedChanges_](const Error &error) {
            // If the counter was 4 at the request and is 5 now, requestList has ignored the list,
            // so it is requested again. An error isn't repeated but goes to the caller.
            if (!error && changes != finishedChanges_)
                return load(completion); // the list may be older than the change
            if (completion)
                completion(error);
        });
}

RequestHandle DestinationFavorites::requestList(Completion completion)
{
    RZKUserFavouritesRequestConfig request("get_user_favourites");
    request.languagecode = ResvanaI18N::currentLanguageCode();
    request.detailLevel = 1;
    return backend().sendRequestForArray<Favorite>(
        request, DispatchQueue::main(),
        [this, completion, changes = finishedChanges_](const List &list, const Error &error) {
            // Otherwise the list may be older than a change.
            if (!error && changes == finishedChanges_) {
                confirmed_ = list;
                store();
                show();
            }
            completion(error);
        });
}

void DestinationFavorites::show()
{
    willChange("favorites");
    // Starting from the confirmed list is what undoes a refused change. With A confirmed and "add
    // B, remove A" waiting, only B shows; if B is accepted and the removal refused, A and B show.
    favorites_ = confirmed_;
    for (const Change &change : changes_)
        change.applyTo(favorites_);
    didChange("favorites");
}

void DestinationFavorites::store() const
{
    // Only confirmed favorites are stored, so a change that never reached the server doesn't
    // return after a restart.
    QVariantList stored;
    for (const auto &favorite : confirmed_)
        stored += favorite->asDictionary();
    KeyValueStorage::defaultStorage().storeObject(stored, storedFavoritesKey, KeyValueStorageAccountDomain);
}

// Changes

bool DestinationFavorites::Change::isMadeIn(const List &list) const
{
    const auto found = positionIn(list, *place);
    if (action == Action::Add || action == Action::Remove)
        return (found != list.end()) == (action == Action::Add);
    // Visiting or unvisiting needs the place in the list; the date then has to be set or empty to
    // match.
    return found != list.end() && (*found)->last_been_there.isEmpty() == (action == Action::Unvisit);
}

void DestinationFavorites::Change::applyTo(List &list) const
{
    const auto found = list.begin() + (positionIn(list, *place) - list.begin());
    // Makes repetition harmless: a place isn't added twice, a visited one keeps its earlier date,
    // and erase below can't receive the end of the list.
    if (isMadeIn(list))
        return;
    if (action == Action::Add) {
        list.push_back(place);
    } else if (action == Action::Remove) {
        list.erase(found);
    } else if (found != list.end()) {
        // Both lists share their objects, so changing this one in place would alter confirmed_
        // before the server has agreed.
        const auto changed = std::make_shared<Favorite>(**found);
        changed->last_been_there = place->last_been_there;
        *found = changed;
    }
}

void DestinationFavorites::add(const Location &place, const QUrl &photo, Completion completion)
{
    const auto favorite = favoriteFor(place.ufiWithType());
    favorite->name = place.string();
    favorite->location = place.countryCode().name();
    favorite->url_image = photo;
    enqueue({Action::Add, favorite, std::move(completion)});
}

void DestinationFavorites::remove(const UfiWithType &place, Completion completion)
{
    enqueue({Action::Remove, favoriteFor(place), std::move(completion)});
}

void DestinationFavorites::setVisited(const UfiWithType &place, bool isVisited, Completion completion)
{
    const auto favorite = favoriteFor(place);
    // Otherwise the date stays empty, and applyTo copies that emptiness to clear the old one.
    if (isVisited)
        favorite->last_been_there = Calendar::today().toString(Qt::ISODate);
    enqueue({isVisited ? Action::Visit : Action::Unvisit, favorite, std::move(completion)});
}

void DestinationFavorites::enqueue(Change change)
{
    // The completion runs before this returns, and nothing is queued.
    if (!isSignedIn()) {
        if (change.completion)
            change.completion({RPCErrorDomain, RPCErrorCodeAuthTokenInvalid});
        return;
    }
    changes_.push_back(std::move(change));
    show();
    // With more than one in the queue, a change is already on its way, and finish will send this
    // one in its turn.
    if (changes_.size() == 1)
        sendNext();
}

void DestinationFavorites::sendNext()
{
    if (changes_.empty())
        return;
    static const std::map<Action, QString> names{{Action::Add, "add_to_favourites"},
                                                 {Action::Remove, "remove_from_favourites"},
                                                 {Action::Visit, "set_last_been_there"},
                                                 {Action::Unvisit, "unset_last_been_there"}};
    const Change &change = changes_.front();
    RZKUserFavouritesRequestConfig request(names.at(change.action));
    request.objectId = {change.place->object_id};
    request.objectType = {change.place->object_type};
    if (change.action == Action::Visit || change.action == Action::Unvisit)
        request.lastBeenThere = {Calendar::today()};
    changeRequest_ = sendChange<RZJSONSuccess>(
        request, [this](const auto &response, const Error &error) { sent(response && response->success, error); });
}

void DestinationFavorites::sent(bool isAccepted, const Error &error)
{
    if (isAccepted) {
        // Applied before finish removes the change, so the shown list doesn't lose it in between.
        changes_.front().applyTo(confirmed_);
        store();
        finish({});
    } else if (isUnanswered(error)) {
        // It may have been made, so the list decides.
        changeRequest_ = requestList([this, error](const Error &failure) {
            // The list is sure to be taken over here: the counter moves only in finish, and this
            // change is still at the front. If the download fails too, the first error is
            // reported.
            finish(!failure && changes_.front().isMadeIn(confirmed_) ? Error() : error);
        });
    } else {
        // Copied before finish removes it. The end of the session then adds the waiting changes
        // behind it, which keeps their order.
        if (isRefusedToken(error)) // the session ends after this
            ofExpiredSession_.push_back(changes_.front());
        finish(error ? error : badResponseError());
    }
}

void DestinationFavorites::finish(const Error &error)
{
    // Taken out first, as removing the change destroys it. It is called last, when the list and
    // the queue are up to date, because it may itself add a change.
    const Completion completion = std::move(changes_.front().completion);
    changes_.pop_front();
    ++finishedChanges_;
    show();
    sendNext();
    if (completion)
        completion(error);
}
