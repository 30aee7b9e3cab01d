#include "Core/Managing/RZRemoteResvanaManager.h"

#include "Core/Managing/Freebies/RZSpecialRequest.h"
#include "Core/Networking/Requests/ReservationChanges/RZKCanModifyHotelReservationRequestConfig.h"
#include "Core/Networking/Requests/ReservationChanges/RZKCanModifyRoomReservationRequestConfig.h"
#include "Core/Networking/Requests/ReservationChanges/RZKCancelResvanaRequestConfig.h"
#include "Core/Networking/Requests/ReservationChanges/RZKCancelRoomRequestConfig.h"
#include "Core/Networking/Requests/ReservationChanges/RZKChangeHotelReservationRequestConfig.h"
#include "Core/Networking/Requests/ReservationChanges/RZKLumaroFreebieRequestRequestConfig.h"
#include "Core/Networking/Requests/ReservationChanges/RZKSpecialChangeRequest2RequestConfig.h"
#include "Core/Networking/Requests/ReservationChanges/RZKSpecialChangeRequestRequestConfig.h"
#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/TypedValues.h"

static Error errorUnlessFlagged(const QVariantMap &response, const QString &flag, const Error &error)
{
    return error || boolForKey(response, flag) ? error : refusalError();
}

std::shared_ptr<RZCompletedResvana> RZRemoteResvanaManager::latestResvana() const
{
    const auto stored = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(resvana_->resvana_id);
    return stored ? stored : resvana_;
}

void RZRemoteResvanaManager::refreshStoredResvana() const
{
    AggregateResvanaCloud::instance()->refreshResvana(*resvana_);
}

template <class Request>
void RZRemoteResvanaManager::enqueue(const Request &request, ResponseHandler handler)
{
    calls_.push_back({std::make_shared<Request>(request), std::move(handler)});
    if (calls_.size() == 1)
        sendFirstCall();
}

void RZRemoteResvanaManager::sendFirstCall()
{
    const auto finish = [this, self = shared_from_this()](const QVariant &response, const Error &error) {
        constexpr int notAnObjectCode = 1;
        const ResponseHandler handler = std::move(calls_.front().handler);
        calls_.pop_front();
        if (!calls_.empty())
            sendFirstCall();
        const bool isObject = response.typeId() == QMetaType::QVariantMap;
        handler(response.toMap(), error || isObject ? error : errorWithResvanaCode(notAnObjectCode));
    };
    RPCManager::sendRequest(*calls_.front().request, finish).detach();
}

RZRemoteResvanaManager::ResponseHandler RZRemoteResvanaManager::refreshingOnSuccess(Completion completion) const
{
    return [this, completion = std::move(completion)](const QVariantMap &response, const Error &error) {
        const Error failure = errorUnlessSuccess(response, error);
        if (!failure)
            refreshStoredResvana();
        completion(failure);
    };
}

void RZRemoteResvanaManager::getHotelReservationChangeInfo(CompletionWith<ReservationChangeInfo> completion)
{
    enqueue(changeInfoRequest(credentialsOf(*resvana_)), [=, this](const QVariantMap &response, const Error &error) {
        if (error)
            return completion({}, error);
        applyChangeInfo(*resvana_, response);
        completion(ReservationChangeInfo(response), {});
    });
}

void RZRemoteResvanaManager::checkIfHotelReservationModificationIsAllowed(QDate checkIn, QDate checkOut,
                                                                          CompletionWith<double> completion)
{
    const RZKCanModifyHotelReservationRequestConfig request(resvana_->resvana_id, checkIn, checkOut,
                                                            resvana_->resvana_pincode);
    enqueue(request, [=](const QVariantMap &response, const Error &error) {
        completion(doubleForKey(response, "new_reservation_cost"),
                   errorUnlessFlagged(response, "found_new_dates", error));
    });
}

void RZRemoteResvanaManager::modifyHotelReservation(QDate checkIn, QDate checkOut, Completion completion)
{
    const RZKChangeHotelReservationRequestConfig request(resvana_->resvana_id, checkIn, checkOut,
                                                         resvana_->resvana_pincode);
    enqueue(request, [=, this](const QVariantMap &response, const Error &error) {
        if (!error)
            refreshStoredResvana();
        completion(errorUnlessFlagged(response, "change_success", error));
    });
}

RZKChangeRoomReservationRequestConfig RZRemoteResvanaManager::roomChange(const RZRoomReservation &room,
                                                                         const RoomGuestDetails &details) const
{
    return changeRoomRequest(credentialsOf(*resvana_), room.remoteId.toULongLong(),
                             {room.guestName, room.numberOfGuests}, details);
}

void RZRemoteResvanaManager::checkIfHotelReservationModificationIsAllowed(const RZRoomReservation &room,
                                                                          const RoomGuestDetails &details,
                                                                          CompletionWith<PriceChange> completion)
{
    const RZKCanModifyRoomReservationRequestConfig request(roomChange(room, details));
    enqueue(request, [=](const QVariantMap &response, const Error &error) {
        completion({doubleForKey(response, "old_price"), doubleForKey(response, "new_price"),
                    CurrencyCode(stringForKey(response, "currencycode"))},
                   errorUnlessFlagged(response, "can_modify", error));
    });
}

void RZRemoteResvanaManager::modifyRoomReservation(const RZRoomReservation &room, const RoomGuestDetails &details,
                                                   Completion completion)
{
    enqueue(roomChange(room, details), refreshingOnSuccess(std::move(completion)));
}

void RZRemoteResvanaManager::cancelResvana(const QString &reason, Completion completion)
{
    enqueue(RZKCancelResvanaRequestConfig(resvana_->resvana_id, resvana_->resvana_pincode, reason),
            refreshingOnSuccess(std::move(completion)));
}

void RZRemoteResvanaManager::cancelRoomReservation(const RZRoomReservation &room, const QString &remark,
                                                   Completion completion)
{
    RZKCancelRoomRequestConfig request(resvana_->resvana_id, resvana_->resvana_pincode, room.remoteId.toULongLong());
    request.cancelRemark = remark;
    enqueue(request, refreshingOnSuccess(std::move(completion)));
}

void RZRemoteResvanaManager::requestNewCheckInTime(int checkInHour, int checkOutHour, const QString &roomReservationId,
                                                   Completion completion)
{
    RZKSpecialChangeRequest2RequestConfig request(resvana_->resvana_id.toULongLong(), resvana_->resvana_pincode,
                                                  roomReservationId.toULongLong());
    request.requestType = "early_checkin_or_late_checkout";
    if (checkInHour != 0)
        request.hourIn = QString::number(checkInHour);
    if (checkOutHour != 0)
        request.hourOut = QString::number(checkOutHour);
    enqueue(request,
            [=](const QVariantMap &response, const Error &error) { completion(errorUnlessSuccess(response, error)); });
}

void RZRemoteResvanaManager::setSpecialRequestsText(const QString &message, Completion completion)
{
    enqueue(RZKSpecialChangeRequestRequestConfig(resvana_->resvana_id, message, resvana_->resvana_pincode),
            refreshingOnSuccess(std::move(completion)));
}

void RZRemoteResvanaManager::makeLumaroSpecialRequest(const RZSpecialRequest &freebie, Completion completion)
{
    if (freebie.state() != RZSpecialRequest::State::NotRequested)
        return completion(refusalError());
    RZKLumaroFreebieRequestRequestConfig request(resvana_->resvana_id.toULongLong(), resvana_->resvana_pincode);
    request.lumaroPerksWidgetShuttle = request.lumaroPerksWidgetBike = "1";
    freebie.configureRequest(request);
    enqueue(request, [=, this](const QVariantMap &response, const Error &error) {
        if (const Error failure = errorUnlessSuccess(response, error))
            return completion(failure);
        const auto freebies =
            objectForKey<QVariantMap>(dictionaryForKey(response, "data"), "lumaro_reservation_freebies");
        if (!freebies)
            return completion(badResponseError());
        resvana_->lumaroSpecialRequests = RZSpecialRequest::specialRequestsFromDictionary(*freebies);
        completion({});
    });
}

ResvanaCredentials credentialsOf(const RZCompletedResvana &resvana)
{
    return {resvana.resvana_id, resvana.resvana_pincode};
}

bool isAlreadyCancelledError(const Error &error)
{
    constexpr int alreadyCancelledCode = 1123;
    return error.is(RPCErrorDomain, alreadyCancelledCode);
}
