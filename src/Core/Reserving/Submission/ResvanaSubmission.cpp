/*
 * Sends one order at a time, and only after the server has said what became of earlier orders
 * whose outcome was left open. submit() stores an attempt and starts a round of questions.
 * askNext() takes the kept orders one by one, and each answer leads back to it, or ends the
 * attempt through didFail() or finish(). When no question is left, send() stores the attempt's ID
 * and sends it. finish() clears the attempt, reports the outcome and starts the next round, which
 * also runs without an attempt to recover reservations.
 */
#include "Core/Reserving/Submission/ResvanaSubmission.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/OutdatedOffers.h"
#include "Core/Networking/RZRequestCache.h"
#include "Core/Reserving/ResvanaRequests.h"
#include "Core/Reserving/Submission/SubmissionTracking.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Reservations/Server/MyResvanaRequests.h"
#include "Core/Stores/Reservations/Server/ResvanaResponses.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/TypedValues.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"

namespace {

// How many seconds an order without a final response holds up others.
constexpr qint64 longestProcessing = 10 * 60, longestWay = 24 * 60 * 60;

// The request has no ID yet; sendOnce() sets it. An instant order must have a profile, which is
// dereferenced here without a test, whereas a missing card is replaced by an empty one.
RZKProcessResvanaRequestConfig requestFor(const ResvanaOrder &order)
{
    if (order.path != ResvanaOrder::Path::Instant)
        return processResvanaRequestConfigWithID(*order.stay, {});
    return processResvanaRequestConfigWithID(*order.stay, {}, orEmpty(order.instantCard), *order.instantProfile);
}

// So that the confirmation names the same guest as the request.
void takeGuestFromProfile(Resvana &stay, const RZUserProfile &profile)
{
    // Replaces all guest details except the comments, which are the only ones that an instant
    // order takes from the stay.
    stay.guestDetails = {profile.firstName, profile.lastName, profile.email(),
                         profile.street,    profile.zipCode,  profile.city,
                         profile.country,   profile.phone,    stay.guestDetails.comments};
    for (const auto &block : stay.roomBlocks()) {
        // Ends when the stay returns null for an index past the block's last room.
        for (size_t index = 0; BookedRoomInstance *room = stay.bookedRoomInstanceForRoom(*block, index); ++index) {
            room->guestName = profile.fullName();
            room->guestEmail = profile.email();
        }
    }
}

// Guests have the ID 0. They can't leave.
bool isPresent(qint64 user)
{
    return user == 0 || user == RequestIdentity::current().userID;
}

} // namespace

// What the server returns for an order that it has accepted.
struct ReservedOrder
{
    // Null unless the response has a number and a PIN.
    static std::optional<ReservedOrder> fromResponse(const QVariant &response)
    {
        const QVariantMap values = response.toMap();
        const ReservedOrder reserved{.number = stringRepresentationForKey(values, "id"),
                                     .pin = stringRepresentationForKey(values, "pincode"),
                                     .response = values};
        // A number of "0" isn't empty, so an order that is still pending gives a value here too.
        // Callers that need the final number have to ask isPending().
        return reserved.number.isEmpty() || reserved.pin.isEmpty() ? std::nullopt : std::optional(reserved);
    }
    // The server can't name the reservation yet.
    bool isPending() const { return number == "0"; }

    QString number, pin;
    QVariantMap response;
};

// Holds what was ordered, because the stay can change before the response arrives.
struct ResvanaSubmission::Attempt
{
    // Has to stay the first member: the initializers below run in the order of declaration and
    // read the stay from it.
    ResvanaOrder order;
    Completion completion;
    RZKProcessResvanaRequestConfig request;
    KeptChange change = order.asChange(); // has an ID once it's sent
    bool isSent = false;
    bool mayBeReserved = false; // in spite of a refusal
    StaySelection selection{*order.stay};
    std::shared_ptr<Hotel> hotel = order.stay->hotel();
    std::shared_ptr<RZCompletedResvana> asSent = RZCompletedResvana::fromBookProcessResvana(*order.stay, "0", "0");

    bool isStayUnchanged() const { return StaySelection(*order.stay) == selection; }

    // The reservation as the device knows it, without the server's record.
    std::shared_ptr<RZCompletedResvana> localResvana(const ReservedOrder &reserved) const
    {
        // Changes and returns the shared record itself, not a copy, so later calls would alter
        // what earlier callers hold.
        asSent->resvana_id = reserved.number;
        asSent->resvana_pincode = reserved.pin;
        asSent->confirmation_date = Calendar::now();
        // Only the response has the map.
        const QVariantMap wayfinderInfo = dictionaryForKey(reserved.response, "wayfinder_info");
        // Only the map's address is taken from this second record. It is built from the stay as it
        // is now, which may no longer be what was ordered.
        asSent->wayfinderMapURL =
            RZCompletedResvana::fromBookProcessResvana(*order.stay, reserved.number, reserved.pin, wayfinderInfo)
                ->wayfinderMapURL;
        return asSent;
    }
};

// One round of questions. A new round replaces it, and drops its callbacks.
struct ResvanaSubmission::Questions : Object
{
    QList<KeptChange> orders; // not asked about yet
    RequestHandle request;
};

// Empty if the earlier order was for other rooms, days or guests. With the same name, it is the
// reservation itself if the contents agree too, or else ReservedBefore. The earlier order holds
// hashes, the new one plain text. Callers that only want to know whether the names match pass a
// null reservation.
std::optional<ResvanaSubmission::Outcome>
ResvanaSubmission::outcomeOf(const KeptChange &order, const KeptChange &earlier, const Reservation &reserved)
{
    if (earlier.name != KeptIDs::hashed(order.name))
        return {};
    return earlier.contents == KeptIDs::hashed(order.contents) ? Outcome(reserved) : ReservedBefore{reserved};
}

ResvanaSubmission &ResvanaSubmission::instance()
{
    return singleton<ResvanaSubmission>();
}

ResvanaSubmission::ResvanaSubmission() = default;
// Defined here because destroying the attempt needs the complete type, which only this file has.
ResvanaSubmission::~ResvanaSubmission() = default;

const Fields &ResvanaSubmission::fields() const
{
    static const Fields table = Object::fields().with({observable("isSubmitting")});
    return table;
}

void ResvanaSubmission::start(Found found)
{
    found_ = std::move(found);
    // Signing in or out changes whose orders may be looked at, so the round starts anew. Other
    // changes of the profile are ignored.
    userChanges_ = NotificationCenter::observe(UserProfileChangedNotification, [this](const Notification &notice) {
        const UserProfileChange change(notice.info);
        if (change.hasSignedIn() || change.hasSignedOut())
            askAboutEarlierOrders();
    });
    connectionChanges_ =
        NotificationCenter::observe(kConnectionStatusNotification, [this](const auto &) { askAboutEarlierOrders(); });
    askAboutEarlierOrders();
}

bool ResvanaSubmission::submit(const ResvanaOrder &order, Completion completion)
{
    // False means that the order was not taken and its completion will never be called. After true
    // it is called, possibly before this function returns.
    if (isSubmitting())
        return false;
    if (!ApplicationServices::shared().online()) {
        completion(ResvanaFailure(ResvanaFailure::Kind::Offline));
        return true;
    }
    // Compared before anything is changed or stored, so a stay that another screen has altered is
    // neither sent nor given a new guest.
    if (StaySelection(*order.stay) != order.selection) {
        completion(ResvanaFailure(ResvanaFailure::Kind::SelectionChanged));
        return true;
    }
    // Has to precede the attempt, whose change, request and local record are all built from the
    // stay's guests.
    if (order.path == ResvanaOrder::Path::Instant)
        takeGuestFromProfile(*order.stay, *order.instantProfile);
    SubmissionTracking(order).willSend();
    change("isSubmitting", attempt_,
           std::unique_ptr<Attempt>(new Attempt{order, std::move(completion), requestFor(order)}));
    // Doesn't send directly: askNext() does so once the earlier orders are settled.
    askAboutEarlierOrders();
    return true;
}

// Earlier orders

void ResvanaSubmission::askAboutEarlierOrders()
{
    if (attempt_ && attempt_->isSent)
        return; // finish() asks
    askAgain_.end();
    // Replacing the object drops the callbacks of the round before, so two rounds never work on
    // the same attempt.
    questions_ = std::make_shared<Questions>();
    KeptIDs::instance().findOrders(guarded(questions_.get(), [this](const QList<KeptChange> &orders) {
        // A guest's order whose reservation has been stored but not yet written still has its ID.
        // Asking again would only find it a second time.
        questions_->orders = filtered(orders, [this](const auto &each) { return !storedIDs_.contains(each.id); });
        askNext();
    }));
}

void ResvanaSubmission::askNext()
{
    // One question at a time. Whoever handles the answer has to call askNext() or end the attempt,
    // or else the waiting order is never sent.
    if (!questions_->orders.isEmpty()) {
        const KeptChange earlier = questions_->orders.takeFirst();
        questions_->request = sendChange(
            earlier.id, [=, this](const QString &, const AnsweredChange &answered) { return ask(earlier, answered); });
    } else if (attempt_) {
        send();
    }
}

// Without the other arguments, the server never makes a reservation.
RequestHandle ResvanaSubmission::ask(const KeptChange &earlier, const AnsweredChange &answered)
{
    const auto received = [=, this](const QVariant &response, const Error &error) {
        const auto reserved = ReservedOrder::fromResponse(response);
        // The server knows of no reservation, so the ID has no more use and the next order can be
        // looked at.
        if (error.is(RPCErrorDomain, RPCErrorCodeNotReserved)) {
            answered({}, [=, this] {
                KeptIDs::instance().forget(earlier.id);
                askNext();
            });
        } else if (reserved && !reserved->isPending()) {
            answered({}, [=, this] { checkReservation(earlier, *reserved); });
        } else {
            // An order that the server is working on holds up others for 10 minutes, one without
            // any answer for 24 hours. If "0" is returned for an order sent 11 minutes ago, 660
            // seconds are no longer below 600, so the waiting order goes ahead.
            const bool isProcessing =
                reserved || ResvanaFailure(error, nullptr).kind() == ResvanaFailure::Kind::AlreadyProcessed;
            const qint64 longest = isProcessing ? longestProcessing : longestWay;
            // Only an order that waits is worth asking again at once.
            const Error repeated = isUnanswered(error) ? error : badResponseError();
            answered(holdsUpAttempt(earlier, longest) ? repeated : Error(),
                     [=, this] { didNotAnswer(earlier, longest); });
        }
    };
    return RPCManager::call(
        "resvanas.processResvana", {}, {{"request_id", earlier.id}},
        [=](const QVariant &response) { received(response, {}); }, [=](const Error &error) { received({}, error); });
}

// A guest may be the user who has signed out.
bool ResvanaSubmission::holdsUpAttempt(const KeptChange &earlier, qint64 longest) const
{
    // An attempt by a guest is held up by anyone's order, that of a signed-in user only by their
    // own or a guest's.
    return attempt_ && (attempt_->change.user == 0 || isPresent(earlier.user))
        && earlier.sent.secsTo(Calendar::now()) < longest;
}

void ResvanaSubmission::didNotAnswer(const KeptChange &earlier, qint64 longest)
{
    constexpr double secondsBetweenQuestions = 30;
    // Assigning askAgain_ replaces an earlier timer, and a new round ends it, so several
    // unanswered orders lead to one repetition.
    askAgain_ = Clock::after(secondsBetweenQuestions, [this] {
        if (!attempt_) // otherwise finish() asks
            askAboutEarlierOrders();
    });
    // The order keeps its ID in both cases, so a later round asks about it again.
    if (holdsUpAttempt(earlier, longest))
        didFail(ResvanaFailure(ResvanaFailure::Kind::EarlierUnanswered));
    else
        askNext();
}

// The guest may be the user who has signed out. They are told once, and whenever they order the same again.
bool ResvanaSubmission::concernsWaitingGuest(const KeptChange &ofFormerUser) const
{
    // The reservation isn't needed here: null is enough to find out whether the names match.
    return attempt_ && attempt_->change.user == 0
        && (!ofFormerUser.isMentioned || outcomeOf(attempt_->change, ofFormerUser, nullptr));
}

void ResvanaSubmission::checkReservation(const KeptChange &earlier, const ReservedOrder &reserved)
{
    // Another account's order is passed over with its ID kept, so that it can be found when that
    // user is back.
    if (!isPresent(earlier.user) && !concernsWaitingGuest(earlier))
        return askNext();
    const auto received = [=, this](const QVariant &response, const Error &error) {
        const QList<QVariantMap> records = resvanasFromGetMyResvanasCall(response);
        const auto resvana = records.isEmpty() ? nullptr : RZCompletedResvana::fromSavedDictionary(records.first());
        // An error and an empty list both leave open what became of the reservation, so neither
        // may lead to forgetting the ID.
        if (error || !resvana)
            return didNotAnswer(earlier, longestWay);
        if (!resvana->cancelled)
            return store(earlier, reserved);
        // A cancelled reservation no longer stands in the way of ordering the same again.
        KeptIDs::instance().forget(earlier.id);
        askNext();
    };
    questions_->request = backend().send(requestForResvanas({reserved.number}, {reserved.pin}), received);
}

void ResvanaSubmission::store(const KeptChange &earlier, const ReservedOrder &reserved)
{
    if (!isPresent(earlier.user))
        return didFindOfFormerUser(earlier, reserved);
    // Bound to this round. If a new one starts meanwhile, the callback is dropped and the ID
    // stays, so the order is found again.
    const auto stored = guarded(questions_.get(), [=, this](const Reservation &resvana, const Error &error) {
        if (error)
            return didNotAnswer(earlier, longestWay);
        // Comes first, because didFind() can finish the attempt and start a new round, which would
        // otherwise ask about this order again.
        didStore(earlier);
        didFind(earlier, reserved, resvana);
    });
    const auto &store = AggregateResvanaCloud::instance();
    // Decided by who made the order, not by who is signed in now: a guest's reservation goes to
    // the device.
    if (earlier.user == 0)
        store->addDeviceResvana(reserved.number, reserved.pin, stored);
    else
        store->addResvana(reserved.number, reserved.pin, stored);
}

void ResvanaSubmission::didFind(const KeptChange &earlier, const ReservedOrder &reserved, const Reservation &resvana)
{
    const auto outcome = attempt_ ? outcomeOf(attempt_->change, earlier, resvana) : std::nullopt;
    // The waiting order has the same rooms, days and guests, so it is answered with this
    // reservation and not sent. didReserve() needs the attempt and so has to run before finish().
    if (outcome) {
        didReserve(reserved);
        return finish(*outcome);
    }
    // A guest's order is found at each start until it can be written, but they are told once.
    if (earlier.user == 0 && earlier.isMentioned)
        return askNext();
    KeptIDs::instance().setMentioned(earlier.id);
    if (found_)
        found_(resvana, earlier);
    // A different reservation was found, so the waiting order fails unsent. The ID has been marked
    // as mentioned, and a guest's order won't stop the next try.
    if (attempt_)
        didFail(ResvanaFailure(ResvanaFailure::Kind::EarlierReserved));
    else
        askNext();
}

// Its ID stays for them. Another account learns nothing, and a guest no details.
void ResvanaSubmission::didFindOfFormerUser(const KeptChange &earlier, const ReservedOrder &reserved)
{
    if (!concernsWaitingGuest(earlier))
        return askNext();
    // The test above has made sure that there is an attempt. The same order ends it without
    // handing over the reservation; another one only makes it fail.
    if (outcomeOf(attempt_->change, earlier, nullptr)) {
        didReserve(reserved);
        return finish(ReservedForFormerUser());
    }
    KeptIDs::instance().setMentioned(earlier.id);
    didFail(ResvanaFailure(ResvanaFailure::Kind::EarlierReserved));
}

// A guest's reservation is nowhere else, and writing it can fail.
void ResvanaSubmission::didStore(const KeptChange &order)
{
    const auto forget = [id = order.id] { KeptIDs::instance().forget(id); };
    // A signed-in user's ID can go at once. A guest's is kept until the device has written the
    // reservation, and storedIDs_ keeps it out of the rounds until then.
    if (order.user != 0)
        return forget();
    storedIDs_ << order.id;
    AggregateResvanaCloud::instance()->whenDeviceResvanasAreSaved(forget);
}

// The order

void ResvanaSubmission::send()
{
    // Set before the ID is stored, so that a change of connection or user during the writing can't
    // start a round that would send the order twice.
    attempt_->isSent = true;
    const auto didKeep = guarded(this, [this](const KeptChange &kept, const Error &error) {
        if (error)
            return didFail(ResvanaFailure(ResvanaFailure::Kind::DeviceFull));
        // Without the user's token, the reservation would not be in their account.
        if (!isPresent(attempt_->change.user))
            return didFail(ResvanaFailure(ResvanaFailure::Kind::SessionExpired));
        // didStore() later forgets the order by this ID.
        attempt_->change.id = kept.id;
        call_ = sendChange(kept.id, std::bind_front(&ResvanaSubmission::sendOnce, this));
    });
    // The ID is stored before the request leaves. If the app ends before the response, the next
    // start can still ask what became of the order.
    KeptIDs::instance().keep(attempt_->change, didKeep);
}

RequestHandle ResvanaSubmission::sendOnce(const QString &id, const AnsweredChange &answered)
{
    attempt_->request.requestId = id;
    return RPCManager::sendRequest(attempt_->request, [=, this](const QVariant &response, const Error &failure) {
        const auto reserved = ReservedOrder::fromResponse(response);
        // A response without a number and PIN counts as an error although the server reported
        // none.
        const Error error = failure || reserved ? failure : badResponseError();
        // Also built when the order was accepted, but then not used.
        const ResvanaFailure refusal =
            failure ? ResvanaFailure(failure, attempt_->order.card()) : ResvanaFailure::withoutNumber(response);
        // After a fraud check, it is made in the browser.
        attempt_->mayBeReserved |= isUnanswered(error) || refusal.kind() == ResvanaFailure::Kind::ServerError
            || refusal.kind() == ResvanaFailure::Kind::Fraud;
        answered(error, [=, this] {
            if (reserved)
                return didRespond(*reserved);
            // Otherwise the ID stays, and the round that finish() starts asks about it.
            if (!attempt_->mayBeReserved)
                KeptIDs::instance().forget(id);
            didFail(refusal);
        });
    });
}

// Needs an attempt, which is gone when this returns.
void ResvanaSubmission::didFail(const ResvanaFailure &failure)
{
    SubmissionTracking(attempt_->order).didFail(failure);
    if (failure.isAboutOffers()) {
        // Emptied before the notification, so that whoever reloads the offers in response doesn't
        // get the old ones from the cache.
        RZRequestCache::sharedCache()->removeAllContents();
        NotificationCenter::post(HotelOffersAreOutdatedNotification, attempt_->hotel.get());
    }
    // Worked out before finish(), which takes the attempt away. If the user has already left, the
    // token of whoever is signed in now stays valid.
    const bool hasExpired = failure.kind() == ResvanaFailure::Kind::SessionExpired && isPresent(attempt_->change.user);
    finish(failure);
    // The form then offers to sign in again.
    if (hasExpired)
        RZUserProfileService::instance().invalidateAuthToken();
}

void ResvanaSubmission::didRespond(const ReservedOrder &reserved)
{
    const auto local = attempt_->localResvana(reserved);
    // The store saves this record at once, and downloads the server's now or at a later refresh.
    const auto stored = guarded(this, [this, local](const Reservation &resvana, const Error &error) {
        // Asked again here, because the user can sign out while the store is working. The ID then
        // stays for them, and the outcome gives no details.
        if (isPresent(attempt_->change.user))
            didStore(attempt_->change);
        SubmissionTracking(attempt_->order).didStore(*local, resvana.get(), error);
        finish(isPresent(attempt_->change.user) ? Outcome(resvana ? resvana : local) : ReservedForFormerUser());
    });
    // The store may call back at once, and this function still uses the attempt.
    const auto storedLater = [stored](const Reservation &resvana, const Error &error) {
        // Puts the callback behind the didReserve() below, which needs the attempt that the
        // callback's finish() takes away.
        DispatchQueue::main().async([=] { stored(resvana, error); });
    };
    const auto &store = AggregateResvanaCloud::instance();
    if (attempt_->change.user == 0)
        store->addNewDeviceResvana(*local, storedLater);
    else if (isPresent(attempt_->change.user))
        store->addNewResvana(*local, storedLater);
    else
        storedLater(nullptr, {}); // it is in the account, and the next user mustn't see it on the device
    didReserve(reserved);
}

void ResvanaSubmission::didReserve(const ReservedOrder &reserved)
{
    const Attempt &attempt = *attempt_;
    // If the response lacks a value, the one that the property already has is kept.
    attempt.hotel->hotelURL = reserved.response.value("hotel_url", attempt.hotel->hotelURL).toString();
    attempt.hotel->phoneNumber = reserved.response.value("hotel_telephone", attempt.hotel->phoneNumber).toString();
    attempt.hotel->lastBooked = Calendar::now();
    // If the stay has changed since, it no longer describes what was reserved, so nothing is
    // tracked from it.
    if (attempt.isStayUnchanged())
        SubmissionTracking(attempt.order).didReserve(reserved.number);
    // From here on, card() is null for an order from a form, since it reads the stay's card.
    attempt.order.stay->creditCard = nullptr;
    RZRequestCache::sharedCache()->removeAllContents(); // cached offers still include the reserved rooms
    if (RZUserProfileService::instance().isAuthenticated())
        RZUserProfileService::instance().reloadUserProfile();
}

void ResvanaSubmission::finish(const Outcome &outcome)
{
    willChange("isSubmitting");
    // Moved out before the completion runs, so that the completion can submit another order. The
    // local variable keeps the old attempt alive until the end.
    const std::unique_ptr<Attempt> attempt = std::move(attempt_);
    didChange("isSubmitting");
    attempt->completion(outcome);
    // If the completion has submitted a new order that isn't sent yet, this only replaces its
    // round of questions. If it is already sent, nothing happens.
    askAboutEarlierOrders();
}
