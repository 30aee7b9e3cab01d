#include "Core/Reserving/Submission/ResvanaSubmission.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZRequestCache.h"
#include "Core/Reserving/ResvanaRequests.h"
#include "Core/Reserving/Submission/SubmissionTracking.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Fields.h"

namespace {

// While the server says that it is still processing the request.
constexpr int mostRetries = 10;
constexpr double secondsBeforeRetry = 1;

RZKProcessResvanaRequestConfig requestFor(const ResvanaOrder &order, const QString &requestID)
{
    if (order.path != ResvanaOrder::Path::Instant)
        return processResvanaRequestConfigWithID(*order.stay, requestID);
    return processResvanaRequestConfigWithID(*order.stay, requestID, orEmpty(order.instantCard), *order.instantProfile);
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
    int retries = 0;
    RequestHandle call = {};
    Subscription nextRetry = {};

    bool isStayUnchanged() const { return StaySelection(*order.stay) == selection; }

    // The reservation as the device knows it, without the server's record.
    std::shared_ptr<RZCompletedResvana> localResvana(const QString &number, const QString &pin,
                                                     const QVariantMap &wayfinderInfo) const
    {
        if (isStayUnchanged())
            return RZCompletedResvana::fromBookProcessResvana(*order.stay, number, pin, wayfinderInfo);
        asSent->resvana_id = number;
        asSent->resvana_pincode = pin;
        return asSent;
    }
};

ResvanaSubmission &ResvanaSubmission::instance()
{
    return singleton<ResvanaSubmission>();
}

// With the same ID, the next user would receive this user's number and PIN.
ResvanaSubmission::ResvanaSubmission()
    : sessionEnd_(AccountSession::onEnd([this](AccountSession::End reason) {
          if (reason != AccountSession::End::TokenExpired)
              requestID_.reset();
      }))
{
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
    if (order.path == ResvanaOrder::Path::Instant)
        takeGuestFromProfile(*order.stay, *order.instantProfile);
    SubmissionTracking(order).willSend();
    auto request = requestFor(order, requestID_.forSelection(StaySelection(*order.stay)));
    change("isSubmitting", attempt_,
           std::unique_ptr<Attempt>(new Attempt{order, std::move(completion), std::move(request)}));
    send();
    return true;
}

void ResvanaSubmission::send()
{
    attempt_->call = RPCManager::sendRequest(attempt_->request, [this](const QVariant &response, const Error &error) {
        if (error)
            didFail({error, attempt_->order.card()});
        else
            didRespond(response);
    });
}

void ResvanaSubmission::didFail(const ResvanaFailure &failure)
{
    if (failure.kind() == ResvanaFailure::Kind::AlreadyProcessed && attempt_->retries++ < mostRetries) {
        attempt_->nextRetry = Clock::after(secondsBeforeRetry, [this] { send(); });
        return;
    }
    SubmissionTracking(attempt_->order).didFail(failure);
    finish(failure);
}

void ResvanaSubmission::didRespond(const QVariant &response)
{
    const QVariantMap values = response.toMap();
    const QString number = stringRepresentationForKey(values, "id"),
                  pin = stringRepresentationForKey(values, "pincode");
    if (!number.isEmpty() && !pin.isEmpty())
        return didReserve(number, pin, values);
    SubmissionTracking(attempt_->order).didReceiveBadResponse(response);
    didFail({badResponseError(), nullptr});
}

void ResvanaSubmission::didReserve(const QString &number, const QString &pin, const QVariantMap &response)
{
    const Attempt &attempt = *attempt_;
    requestID_.reset();
    attempt.hotel->hotelURL = response.value("hotel_url", attempt.hotel->hotelURL).toString();
    attempt.hotel->phoneNumber = response.value("hotel_telephone", attempt.hotel->phoneNumber).toString();
    attempt.hotel->lastBooked = Calendar::now();
    const auto local = attempt.localResvana(number, pin, dictionaryForKey(response, "wayfinder_info"));

    // The store saves this record at once, and downloads the server's now or at a later refresh.
    const auto stored =
        guarded(this, [this, local](const std::shared_ptr<RZCompletedResvana> &resvana, const Error &error) {
            SubmissionTracking(attempt_->order).didStore(*local, resvana.get(), error);
            finish(resvana ? resvana : local);
        });
    const auto storedLater = [stored](const std::shared_ptr<RZCompletedResvana> &resvana, const Error &error) {
        DispatchQueue::main().async([=] { stored(resvana, error); });
    };
    if (attempt.session.isCurrent())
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
