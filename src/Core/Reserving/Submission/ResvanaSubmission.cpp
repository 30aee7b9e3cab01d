#include "Core/Reserving/Submission/ResvanaSubmission.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/OutdatedOffers.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/RZRequestCache.h"
#include "Core/Reserving/ResvanaRequests.h"
#include "Core/Reserving/Submission/SubmissionTracking.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Calendar.h"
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

// Number and PIN, each null if it is missing.
std::pair<QString, QString> numberAndPin(const QVariant &response)
{
    const QVariantMap values = response.toMap();
    return {stringRepresentationForKey(values, "id"), stringRepresentationForKey(values, "pincode")};
}

bool isCancelled(const QString &number)
{
    return orEmpty(AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number)).cancelled;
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

} // namespace

// Holds what was sent, because the stay can change before the response arrives.
struct ResvanaSubmission::Attempt
{
    ResvanaOrder order;
    Completion completion;
    RZKProcessResvanaRequestConfig request;
    StaySelection selection{*order.stay};
    std::shared_ptr<Hotel> hotel = order.stay->hotel();
    std::shared_ptr<RZCompletedResvana> asSent = RZCompletedResvana::fromBookProcessResvana(*order.stay, "0", "0");
    AccountSession session = AccountSession::current();
    bool isForAccount = RequestIdentity::current().isSignedIn();
    QString user = RZUserProfileService::instance().authEmail();
    bool hasSignedOut = false;
    Subscription sessionEnd = AccountSession::onEnd(
        [this](AccountSession::End reason) { hasSignedOut = reason != AccountSession::End::TokenExpired; });

    bool isUserSignedIn() const
    {
        return session.isCurrent() || (!user.isEmpty() && user == RZUserProfileService::instance().authEmail());
    }
    // After an expired session the same user is probably still there.
    bool hasUserLeft() const
    {
        return isForAccount && !isUserSignedIn() && (hasSignedOut || RequestIdentity::current().isSignedIn());
    }
    bool isStayUnchanged() const { return StaySelection(*order.stay) == selection; }

    // The reservation as the device knows it, without the server's record.
    std::shared_ptr<RZCompletedResvana> localResvana(const QString &number, const QString &pin,
                                                     const QVariantMap &wayfinderInfo) const
    {
        asSent->resvana_id = number;
        asSent->resvana_pincode = pin;
        asSent->confirmation_date = Calendar::now();
        // Only the response has the map.
        asSent->wayfinderMapURL =
            RZCompletedResvana::fromBookProcessResvana(*order.stay, number, pin, wayfinderInfo)->wayfinderMapURL;
        return asSent;
    }
};

ResvanaSubmission &ResvanaSubmission::instance()
{
    return singleton<ResvanaSubmission>();
}

ResvanaSubmission::~ResvanaSubmission() = default;

const Fields &ResvanaSubmission::fields() const
{
    static const Fields table = Object::fields().with({observable("isSubmitting")});
    return table;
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
    send();
    return true;
}

void ResvanaSubmission::send()
{
    const ServerChange reservation{.subject = subject(),
                                   .wanted = attempt_->selection.description(),
                                   .supersedesOthers = false,
                                   .sender = attempt_->order.stay->guestDetails.email.trimmed().toLower()};
    call_ = sendChange(reservation, [this](const QString &id, const AnsweredChange &answered) {
        attempt_->request.requestId = id;
        return RPCManager::sendRequest(attempt_->request, [=, this](const QVariant &response, const Error &failure) {
            const auto [number, pin] = numberAndPin(response);
            const bool isUnreadable = !failure && (number.isEmpty() || pin.isEmpty());
            const Error error = isUnreadable ? badResponseError() : failure;
            answered(error, [=, this] {
                if (isUnreadable)
                    SubmissionTracking(attempt_->order).didReceiveBadResponse(response);
                if (error)
                    didFail({error, attempt_->order.card()});
                else
                    didRespond(response.toMap());
            });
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
    // It may have been made, and the user looks for it in the list.
    if (isUnanswered(failure.error()))
        AggregateResvanaCloud::instance()->refreshResvanas();
    const bool hasExpired = failure.kind() == ResvanaFailure::Kind::SessionExpired && attempt_->session.isCurrent();
    finish(failure);
    // The form then offers to sign in again.
    if (hasExpired)
        RZUserProfileService::instance().invalidateAuthToken();
}

void ResvanaSubmission::didRespond(const QVariantMap &response)
{
    const auto [number, pin] = numberAndPin(response);
    // The response to an earlier attempt was lost, and the user has found and cancelled that reservation since.
    if (isCancelled(number))
        send();
    else
        didReserve(number, pin, response);
}

void ResvanaSubmission::didReserve(const QString &number, const QString &pin, const QVariantMap &response)
{
    const Attempt &attempt = *attempt_;
    attempt.hotel->hotelURL = response.value("hotel_url", attempt.hotel->hotelURL).toString();
    attempt.hotel->phoneNumber = response.value("hotel_telephone", attempt.hotel->phoneNumber).toString();
    attempt.hotel->lastBooked = Calendar::now();
    const auto local = attempt.localResvana(number, pin, dictionaryForKey(response, "wayfinder_info"));

    // The store saves this record at once, and downloads the server's now or at a later refresh.
    const auto stored =
        guarded(this, [this, local](const std::shared_ptr<RZCompletedResvana> &resvana, const Error &error) {
            SubmissionTracking(attempt_->order).didStore(*local, resvana.get(), error);
            if (attempt_->hasUserLeft())
                finish(ReservedForFormerUser());
            else
                finish(resvana ? resvana : local);
        });
    // The store may call back at once, and this function still uses the attempt.
    const auto storedLater = [stored](const std::shared_ptr<RZCompletedResvana> &resvana, const Error &error) {
        DispatchQueue::main().async([=] { stored(resvana, error); });
    };
    // A user whose session has ended finds the reservation in the account; the next user mustn't see it on the device.
    if (attempt.isForAccount && !attempt.isUserSignedIn())
        storedLater(nullptr, {});
    else if (attempt.isUserSignedIn())
        AggregateResvanaCloud::instance()->addNewResvana(*local, storedLater);
    else
        AggregateResvanaCloud::instance()->addNewDeviceResvana(*local, storedLater);

    if (attempt.isStayUnchanged())
        SubmissionTracking(attempt.order).didReserve(number);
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
