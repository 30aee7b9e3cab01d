#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/CompletedReservation/RZRoomReservation.h"
#include "Core/Managing/ReservationChangeInfo.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/ReservationCalls/ResvanaChangeRequests.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/Object.h"

#include <deque>

// Asks about and changes one reservation on the server. Calls are sent one at a time, in order, and each completes
// once. A call keeps the manager alive, so hold it in a shared_ptr.
//
// A change whose response is lost is sent again. Before it fails, the manager asks the server whether it was made all
// the same. Accepted values are in resvana() when it completes, and the stored reservation is refreshed. A change that
// the server turns down fails with an error for which isRefusal() is true. Main thread only.
//
// A change that costs something names the price or fee that the traveller has confirmed, in the property's currency. If
// it has risen since, nothing is changed, and hasPriceRisen() is true for the error.
class RZRemoteResvanaManager : public Object
{
public:
    struct PriceChange
    {
        double oldPrice = 0, newPrice = 0;
        CurrencyCode currency;
    };
    using Completion = std::function<void(const Error &)>;
    template <class Result>
    using CompletionWith = std::function<void(const Result &, const Error &)>;

    explicit RZRemoteResvanaManager(std::shared_ptr<RZCompletedResvana> resvana) : resvana_(std::move(resvana)) {}

    const std::shared_ptr<RZCompletedResvana> &resvana() const { return resvana_; }
    // The store's record if there is one. It has the price after a change.
    std::shared_ptr<RZCompletedResvana> latestResvana() const;
    void refreshStoredResvana() const;

    // Updates resvana() in place before it completes.
    void getHotelReservationChangeInfo(CompletionWith<ReservationChangeInfo> completion);

    // Completes with the new total, in the property's currency.
    void checkIfHotelReservationModificationIsAllowed(QDate checkIn, QDate checkOut, CompletionWith<double> completion);
    void modifyHotelReservation(QDate checkIn, QDate checkOut, double confirmedPrice, Completion completion);

    void checkIfHotelReservationModificationIsAllowed(const RZRoomReservation &room, const RoomGuestDetails &details,
                                                      CompletionWith<PriceChange> completion);
    // The price is PriceChange::newPrice.
    void modifyRoomReservation(const RZRoomReservation &room, const RoomGuestDetails &details, double confirmedPrice,
                               Completion completion);

    void cancelResvana(const QString &reason, double confirmedFee, Completion completion);
    void cancelRoomReservation(const RZRoomReservation &room, const QString &remark, double confirmedFee,
                               Completion completion);

    // An hour is the end of a one-hour range, from 1 to 27; 0 requests nothing. In one visit of the screen, a
    // request whose response was lost reaches the property once.
    void requestNewCheckInTime(int checkInHour, int checkOutHour, const QString &roomReservationId,
                               const QString &visit, Completion completion);
    void setSpecialRequestsText(const QString &message, Completion completion);
    // Replaces the freebies of resvana() with the server's. Fails for one that has been requested before.
    void makeLumaroSpecialRequest(const RZSpecialRequest &freebie, Completion completion);

private:
    using ResponseHandler = std::function<void(const QVariantMap &response, const Error &)>;
    using Send = std::function<RequestHandle(RPCManager::Either)>;
    struct Call
    {
        Send send;
        ResponseHandler handler;
    };
    // The request of a change doesn't name a price, so another one reads it first.
    struct PriceCheck
    {
        Send send;
        std::function<Error(const QVariantMap &response)> errorFor; // the change isn't sent if there is one
    };
    struct Change
    {
        // Whether the reservation has the wanted state, as of the latest change information.
        std::function<bool()> isMade;
        std::function<void(QVariantMap &record)> record = {}; // what was accepted
        qint64 userID = RequestIdentity::current().userID;
    };

    void enqueueCall(Send send, ResponseHandler handler);
    template <class Request>
    void enqueue(const Request &request, ResponseHandler handler);
    template <class Request>
    void enqueueChange(const Request &request, const PriceCheck &check, ResponseHandler handler);
    // To the property.
    template <class Request>
    void enqueueRequest(KeptChange change, const Request &request, ResponseHandler handler);
    void sendFirstCall();
    void finishChange(const Error &error, const Change &change, const Completion &completion);
    void storeChange(const Change &change) const;
    std::shared_ptr<RZRoomReservation> roomWithID(const QString &remoteId) const;
    RZKChangeRoomReservationRequestConfig roomChange(const RZRoomReservation &room,
                                                     const RoomGuestDetails &details) const;

    const std::shared_ptr<RZCompletedResvana> resvana_;
    std::deque<Call> calls_; // the first one is in flight
};

ResvanaCredentials credentialsOf(const RZCompletedResvana &resvana);
// The change information fails with this once every room is cancelled.
bool isAlreadyCancelledError(const Error &error);
bool hasPriceRisen(const Error &error);
