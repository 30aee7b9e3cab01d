#include "Core/Reserving/Submission/ResvanaSubmission.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/OutdatedOffers.h"
#include "Core/Networking/RZRequestCache.h"
#include "Core/Reserving/ResvanaRequests.h"
#include "Core/Reserving/Submission/OrderContents.h"
#include "Core/Reserving/Submission/SubmissionTracking.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"

namespace {

RZKProcessResvanaRequestConfig requestFor(const ResvanaOrder &order)
{
    if (order.path != ResvanaOrder::Path::Instant)
        return processResvanaRequestConfigWithID(*order.stay, {});
    return processResvanaRequestConfigWithID(*order.stay, {}, orEmpty(order.instantCard), *order.instantProfile);
}

// So that the confirmation names the same guest as the request.
void takeGuestFromProfile(Resvana &stay, const RZUserProfile &profile)
{
    stay.guestDetails = {profile.firstName, profile.lastName, profile.email(),
                         profile.street,    profile.zipCode,  profile.city,
                         profile.country,   profile.phone,    stay.guestDetails.comments};
    for (const auto &block : stay.roomBlocks()) {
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

// Holds what was ordered, because the stay can change before the response arrives.
struct ResvanaSubmission::Attempt
{
    ResvanaOrder order;
    Completion completion;
    RZKProcessResvanaRequestConfig request;
    qint64 user = RequestIdentity::current().userID;
    bool isSent = false;
    KeptChange kept = {}; // once it is sent
    StaySelection selection{*order.stay};
    std::shared_ptr<Hotel> hotel = order.stay->hotel();
    std::shared_ptr<RZCompletedResvana> asSent = RZCompletedResvana::fromBookProcessResvana(*order.stay, "0", "0");
    OrderContents contents{request, asSent};

    QString traveller() const
    {
        return user == 0 ? order.stay->guestDetails.email.trimmed().toLower() : QString("account %1").arg(user);
    }
    bool isStayUnchanged() const { return StaySelection(*order.stay) == selection; }

    // The reservation as the device knows it, without the server's record.
    std::shared_ptr<RZCompletedResvana> localResvana(const ReservedOrder &reserved) const
    {
        asSent->resvana_id = reserved.number;
        asSent->resvana_pincode = reserved.pin;
        asSent->confirmation_date = Calendar::now();
        // Only the response has the map.
        const QVariantMap wayfinderInfo = dictionaryForKey(reserved.response, "wayfinder_info");
        asSent->wayfinderMapURL =
            RZCompletedResvana::fromBookProcessResvana(*order.stay, reserved.number, reserved.pin, wayfinderInfo)
                ->wayfinderMapURL;
        return asSent;
    }
};

bool ResvanaSubmission::isFor(const ResvanaOrder &order, const KeptChange &earlier, const RZCompletedResvana &reserved)
{
    return OrderContents(requestFor(order), RZCompletedResvana::fromBookProcessResvana(*order.stay, "0", "0"))
        .isReserved(earlier, &reserved);
}

ResvanaSubmission &ResvanaSubmission::instance()
{
    return singleton<ResvanaSubmission>();
}

ResvanaSubmission::ResvanaSubmission() = default;
ResvanaSubmission::~ResvanaSubmission() = default;

const Fields &ResvanaSubmission::fields() const
{
    static const Fields table = Object::fields().with({observable("isSubmitting")});
    return table;
}

void ResvanaSubmission::start(Found found)
{
    found_ = std::move(found);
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
    if (isSubmitting())
        return false;
    if (!ApplicationServices::shared().online()) {
        completion(ResvanaFailure(ResvanaFailure::Kind::Offline));
        return true;
    }
    if (StaySelection(*order.stay) != order.selection) {
        completion(ResvanaFailure(ResvanaFailure::Kind::SelectionChanged));
        return true;
    }
    if (order.path == ResvanaOrder::Path::Instant)
        takeGuestFromProfile(*order.stay, *order.instantProfile);
    SubmissionTracking(order).willSend();
    change("isSubmitting", attempt_,
           std::unique_ptr<Attempt>(new Attempt{order, std::move(completion), requestFor(order)}));
    askAboutEarlierOrders();
    return true;
}

// Earlier orders

void ResvanaSubmission::askAboutEarlierOrders()
{
    if (isAsking_ || (attempt_ && attempt_->isSent))
        return;
    isAsking_ = true;
    askAgain_.end();
    const auto isMeant = [this](const KeptChange &order) {
        // Users who have signed out may order the same again as a guest.
        return isPresent(order.user) || (attempt_ && attempt_->user == 0 && attempt_->contents.isSame(order));
    };
    earlierOrders_.findReserved(isMeant, [this](const std::optional<ReservedOrder> &reserved, const Error &error) {
        if (error)
            return didNotAnswer(error);
        if (reserved)
            return didFind(*reserved);
        isAsking_ = false;
        if (attempt_)
            send();
    });
}

void ResvanaSubmission::didNotAnswer(const Error &error)
{
    constexpr double secondsBetweenQuestions = 30;
    isAsking_ = false;
    askAgain_ = Clock::after(secondsBetweenQuestions, [this] { askAboutEarlierOrders(); });
    if (attempt_)
        didFail({error, nullptr});
}

void ResvanaSubmission::didFind(const ReservedOrder &reserved)
{
    const auto stored = guarded(this, [=, this](const Reservation &resvana, const Error &error) {
        if (error)
            return didNotAnswer(error);
        KeptIDs::instance().forget(reserved.order.id);
        isAsking_ = false;
        if (attempt_ && attempt_->contents.isReserved(reserved.order, resvana.get())) {
            didReserve(reserved);
            finish(resvana ? Outcome(resvana) : ReservedForFormerUser());
        } else {
            if (resvana && found_)
                found_(resvana, reserved.order);
            if (attempt_)
                didFail(ResvanaFailure(ResvanaFailure::Kind::EarlierReserved));
        }
        askAboutEarlierOrders();
    });
    const auto &store = AggregateResvanaCloud::instance();
    if (reserved.order.user == 0)
        store->addDeviceResvana(reserved.number, reserved.pin, stored);
    else if (isPresent(reserved.order.user))
        store->addResvana(reserved.number, reserved.pin, stored);
    else
        stored(nullptr, Error());
}

// The order

void ResvanaSubmission::send()
{
    attempt_->isSent = true;
    const auto didKeep = guarded(this, [this](const KeptChange &kept, const Error &error) {
        if (error)
            return didFail(ResvanaFailure(ResvanaFailure::Kind::DeviceFull));
        // Without the user's token, the reservation would not be in their account.
        if (!isPresent(attempt_->user))
            return didFail(ResvanaFailure(ResvanaFailure::Kind::SessionExpired));
        attempt_->kept = kept;
        call_ = sendChange(kept.id, std::bind_front(&ResvanaSubmission::sendOnce, this));
    });
    KeptIDs::instance().keep(
        {.name = attempt_->traveller(), .contents = attempt_->contents.text(), .isOrder = true, .user = attempt_->user},
        didKeep);
}

RequestHandle ResvanaSubmission::sendOnce(const QString &id, const AnsweredChange &answered)
{
    attempt_->request.requestId = id;
    return RPCManager::sendRequest(attempt_->request, [=, this](const QVariant &response, const Error &failure) {
        const auto reserved = ReservedOrder::fromResponse(response);
        const Error error = failure || reserved ? failure : badResponseError();
        answered(error, [=, this] {
            if (reserved)
                return didRespond(*reserved);
            didFail(failure ? ResvanaFailure(failure, attempt_->order.card())
                            : ResvanaFailure::withoutNumber(response));
            if (isUnanswered(error))
                askAboutEarlierOrders();
        });
    });
}

void ResvanaSubmission::didFail(const ResvanaFailure &failure)
{
    SubmissionTracking(attempt_->order).didFail(failure);
    if (failure.isAboutOffers()) {
        RZRequestCache::sharedCache()->removeAllContents();
        NotificationCenter::post(HotelOffersAreOutdatedNotification, attempt_->hotel.get());
    }
    const bool hasExpired = failure.kind() == ResvanaFailure::Kind::SessionExpired && isPresent(attempt_->user);
    finish(failure);
    // The form then offers to sign in again.
    if (hasExpired)
        RZUserProfileService::instance().invalidateAuthToken();
}

void ResvanaSubmission::didRespond(const ReservedOrder &reserved)
{
    // An earlier order with this ID may have arrived since the server was asked.
    if (attempt_->kept.hadOtherContents && !reserved.isPending())
        return didFind({reserved.number, reserved.pin, reserved.response, attempt_->kept});
    const auto local = attempt_->localResvana(reserved);
    // The store saves this record at once, and downloads the server's now or at a later refresh.
    const auto stored = guarded(this, [this, local](const Reservation &resvana, const Error &error) {
        KeptIDs::instance().forget(attempt_->kept.id);
        SubmissionTracking(attempt_->order).didStore(*local, resvana.get(), error);
        finish(isPresent(attempt_->user) ? Outcome(resvana ? resvana : local) : ReservedForFormerUser());
    });
    // The store may call back at once, and this function still uses the attempt.
    const auto storedLater = [stored](const Reservation &resvana, const Error &error) {
        DispatchQueue::main().async([=] { stored(resvana, error); });
    };
    const auto &store = AggregateResvanaCloud::instance();
    if (attempt_->user == 0)
        store->addNewDeviceResvana(*local, storedLater);
    else if (isPresent(attempt_->user))
        store->addNewResvana(*local, storedLater);
    else
        storedLater(nullptr, {}); // it is in the account, and the next user mustn't see it on the device
    didReserve(reserved);
}

void ResvanaSubmission::didReserve(const ReservedOrder &reserved)
{
    const Attempt &attempt = *attempt_;
    attempt.hotel->hotelURL = reserved.response.value("hotel_url", attempt.hotel->hotelURL).toString();
    attempt.hotel->phoneNumber = reserved.response.value("hotel_telephone", attempt.hotel->phoneNumber).toString();
    attempt.hotel->lastBooked = Calendar::now();
    if (attempt.isStayUnchanged())
        SubmissionTracking(attempt.order).didReserve(reserved.number);
    attempt.order.stay->creditCard = nullptr;
    RZRequestCache::sharedCache()->removeAllContents(); // cached offers still include the reserved rooms
    if (RZUserProfileService::instance().isAuthenticated())
        RZUserProfileService::instance().reloadUserProfile();
}

void ResvanaSubmission::finish(const Outcome &outcome)
{
    willChange("isSubmitting");
    const std::unique_ptr<Attempt> attempt = std::move(attempt_);
    didChange("isSubmitting");
    attempt->completion(outcome);
}
