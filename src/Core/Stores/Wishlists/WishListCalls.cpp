/*
 * Turns wishlist actions into requests and passes them through send(), which picks the client,
 * judges the response and logs failures. A refresh goes out directly once no change is open. A
 * change joins the queue of its property, or queue 0 for the lists themselves, and
 * changeWasAnswered() starts the next one when the first has its answer. When the last queue is
 * gone, the waiting refreshes are released. These steps share the queues, the request handles and
 * the change counter, and cancelAll() empties all but the counter.
 */
#include "Core/Stores/Wishlists/WishListCalls.h"

#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/Requests/Wishlists/RZKWishlistRequestConfig.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

#include <QJsonDocument>

namespace {

const QString createAction = QStringLiteral("create_new_wishlist");
const QString saveAction = QStringLiteral("save_hotel_to_wishlists");
const QString removeAction = QStringLiteral("remove_hotel_from_list");
// Besides naming a log event, this marks a call as a refresh: send() and logFailure() compare the
// event with it.
const QString refreshFailure = QStringLiteral("wishlists_update_failure");

using Received = std::function<void(const QVariant &response, const Error &error)>;

// Both clients end in received, with the response or the error left empty. The older one gets the
// action as an argument too.
RequestHandle sendOnce(const QString &action, QVariantMap arguments, bool usesOlderClient, const Received &received)
{
    RZKWishlistRequestConfig request(action);
    if (usesOlderClient) {
        arguments.insert("wishlist_action", action);
        return RPCManager::call(
            request.receiver(), arguments, [received](const QVariant &response) { received(response, {}); },
            [received](const Error &error) { received({}, error); });
    }
    request.setParameters(arguments);
    return backend().send(request, received);
}

void logFailure(const QString &event, const WishListCalls::Result &result, bool usesOlderClient)
{
    const bool isOlderRefresh = usesOlderClient && event == refreshFailure;
    if (result.error)
        EventLog::skrell(isOlderRefresh ? "wishlist_update_failure" : event, result.error);
    else if (isOlderRefresh && result.response.typeId() != QMetaType::QVariantMap)
        EventLog::skrell("wishlists_update_wrong_structure", SkrellType::Error,
                         {{"data", QString(result.response.typeName())}});
    else
        EventLog::skrell(event, SkrellType::Error,
                         {{"data", usesOlderClient ? result.failureDescription() : "no data"}});
}

} // namespace

QString WishListCalls::Result::failureDescription() const
{
    return error ? englishDescription(error)
                 : QString::fromUtf8(QJsonDocument::fromVariant(response).toJson(QJsonDocument::Compact));
}

void WishListCalls::listWishlists(const QList<qint64> &loggedOutHotelIds, Completion completion)
{
    QVariantMap arguments{{"with_hotels", 1}};
    QStringList ids;
    for (const qint64 id : loggedOutHotelIds)
        ids += QString::number(id);
    if (!ids.isEmpty())
        arguments.insert("logged_out_hotel_ids", ids.join(u','));
    const QString action = ids.isEmpty() ? "list_wishlists" : "sync_local_wishlist_with_remote";
    const auto refresh = [=, this] { send(action, arguments, refreshFailure, completion); };
    if (changes_.empty())
        refresh();
    else
        waitingRefreshes_.push_back(refresh);
}

void WishListCalls::createWishlist(const QString &name, Completion completion)
{
    send(createAction, {{"name", name}, {"desc", ""}, {"privacy", 0}, {"hotel_id", 0}}, "create_wishlist_failure",
         std::move(completion));
}

void WishListCalls::deleteWishlist(qint64 list, Completion completion)
{
    send("delete_wishlist", {{"list_id", list}}, "delete_wishlist_failure", std::move(completion));
}

void WishListCalls::renameWishlist(qint64 list, const QString &name, Completion completion)
{
    send("update_wishlist", {{"list_id", list}, {"new_name", name}}, "wishlist_set_name_failure",
         std::move(completion));
}

void WishListCalls::addNote(qint64 list, qint64 hotel, const QString &note, Completion completion)
{
    send("add_note", {{"list_id", list}, {"hotel_id", hotel}, {"note", note}}, "set_wishlist_note_for_hotel_failure",
         std::move(completion));
}

void WishListCalls::saveHotel(qint64 hotel, const QList<qint64> &lists, Completion completion)
{
    // The two arrays run in parallel: lists 3 and 8 give list_ids [3, 8] and new_states [1, 1].
    const QVariantMap arguments{{"hotel_id", hotel},
                                {"list_ids", QVariantList(lists.begin(), lists.end())},
                                {"new_states", QVariantList(lists.size(), 1)}};
    send(saveAction, arguments, "add_hotel_to_wishlist_failure", std::move(completion));
}

void WishListCalls::removeHotel(qint64 hotel, qint64 list, Completion completion)
{
    send(removeAction, {{"list_id", list}, {"hotel_id", hotel}}, "remove_hotel_from_wishlist_failure",
         std::move(completion));
}

// changeCount_ keeps its value, so a number from before the cancellation isn't given to a later
// change.
void WishListCalls::cancelAll()
{
    requests_.clear();
    changes_.clear();
    waitingRefreshes_.clear();
}

void WishListCalls::changeWasAnswered(qint64 hotel)
{
    auto &unanswered = changes_[hotel].unanswered;
    unanswered.pop_front();
    if (!unanswered.empty()) {
        const auto next = unanswered.front(); // a copy, because a removal that isn't sent leaves the list at once
        return next();
    }
    // This also forgets the failed saving, which therefore affects only changes that waited in the
    // same queue.
    changes_.erase(hotel);
    if (!changes_.empty())
        return;
    // The member is emptied before the calls, so a refresh that is added while they run stays for
    // the next time.
    for (const auto &refresh : std::exchange(waitingRefreshes_, {}))
        refresh();
}

void WishListCalls::send(const QString &action, const QVariantMap &arguments, const QString &failureEvent,
                         Completion completion)
{
    const bool usesOlderClient = trackVariant("use_mobile_backend_for_wishlist") == 0;
    const auto received = [=](const QVariant &response, const Error &error) {
        const QVariantMap values = response.toMap();
        // A created list without an ID counts as failed even if the server reports success,
        // because callers address the list by that ID.
        const bool isComplete = action != createAction || longLongNumberForKey(values, "id");
        const Result result{!error && boolForKey(values, "success") && isComplete, error, response};
        if (!result.success)
            logFailure(failureEvent, result, usesOlderClient);
        completion(result);
    };

    requests_.remove_if([](const RequestHandle &request) { return !request; });
    const bool changesNothing = failureEvent == refreshFailure;
    if (changesNothing) {
        requests_.push_back(sendOnce(action, arguments, usesOlderClient, received));
        return;
    }
    // Counted before sending, so a change that still waits in a queue already makes an earlier
    // refresh outdated.
    ++changeCount_;
    const qint64 hotel = longLongForKey(arguments, "hotel_id");
    const auto attempt = [=, this](const QString &id, const AnsweredChange &answered) {
        QVariantMap identified = arguments;
        identified.insert("change_id", id);
        return sendOnce(action, identified, usesOlderClient, [=, this](const QVariant &response, const Error &error) {
            answered(error, [=, this] {
                if (action == saveAction && (error || !boolForKey(response.toMap(), "success"))) {
                    FailedSaving &failed = changes_[hotel].failedSaving;
                    failed = {error, changeCount_, failed.lists + arguments["list_ids"].toList()};
                }
                // The next change starts before this one is reported. A waiting removal that isn't
                // sent is thus rolled back before the saving it depended on.
                changeWasAnswered(hotel);
                received(response, error);
            });
        });
    };
    auto &unanswered = changes_[hotel].unanswered;
    unanswered.push_back([=, this, number = changeCount_] {
        const FailedSaving failed = changes_[hotel].failedSaving;
        // If the saving was for another list, the property would be in none.
        const bool mayHaveMoved = failed.lists.count(arguments["list_id"]) < failed.lists.size();
        if (action != removeAction || number > failed.latestChange || !mayHaveMoved)
            return requests_.push_back(sendChange(attempt));
        // Changes are undone from the last to the first.
        changeWasAnswered(hotel);
        completion({.error = failed.error});
    });
    // With a size of 1 the queue is new and has no failed saving, so its first change is sent at
    // once. Otherwise changeWasAnswered() gets to it.
    if (unanswered.size() == 1)
        unanswered.front()();
}
