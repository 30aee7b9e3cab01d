/*
 * Sends the changes of one reservation to the server one at a time and brings the results into the
 * reservation object and its saved record. Calls wait in a queue whose front is the one under way.
 * Changes of dates and rooms and cancellations have their price or fee read again right before
 * they are sent. These and freebie requests end in finishChange(), which stores a change that
 * succeeded and, after a failure, reads the reservation to find out whether the change was made
 * after all.
 */
#include "Core/Managing/RZRemoteResvanaManager.h"

#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Managing/AcceptedChanges.h"
#include "Core/Managing/Freebies/RZSpecialRequest.h"
#include "Core/Managing/RoomActions.h"
#include "Core/Networking/RZRequestCache.h"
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
#include "Core/Stores/Reservations/ResvanaCloudError.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"

// Tells whether the room already is as requested. An empty name or a null preference was not asked
// for, so it matches whatever the room has; applyDetails() skips the same two.
static bool hasDetails(const RZRoomReservation &room, const RoomGuestDetails &details)
{
    // A temporary room lets smoking() interpret the wanted preference just as it does the room's
    // own, instead of comparing the raw values.
    const RZRoomReservation wanted({{"smoking_preference", details.smokingPreference}});
    return (details.guestName.isEmpty() || room.guestName == details.guestName)
        && room.numberOfGuests == details.numberOfGuests
        && (details.smokingPreference.isNull() || room.smoking() == wanted.smoking());
}

static void applyDetails(RZRoomReservation &room, const RoomGuestDetails &details)
{
    if (!details.guestName.isEmpty())
        room.guestName = details.guestName;
    room.numberOfGuests = details.numberOfGuests;
    if (!details.smokingPreference.isNull())
        room.smokingPreference = details.smokingPreference;
}

static void markAllRoomsCancelled(RZCompletedResvana &resvana)
{
    // Only the rooms still held are marked, so one that was cancelled earlier keeps its own date.
    for (const auto &room : nonCancelledRoomReservations(resvana))
        room->markCancelled(Calendar::now());
    resvana.cancelled = true;
}

// A given error wins over the flag. Without one, a set flag yields the empty error, which means
// success, and an unset flag yields a refusal.
static Error errorUnlessFlagged(const QVariantMap &response, const QString &flag, const Error &error)
{
    return error || boolForKey(response, flag) ? error : refusalError();
}

static constexpr int priceRisenCode = 3;

static Error errorIfRisen(double confirmed, double price)
{
    // Allows for rounding: with 100 confirmed, 100.004 passes and 100.01 counts as risen. A lower
    // price passes too.
    constexpr double halfCent = 0.005;
    return price > confirmed + halfCent ? errorWithResvanaCode(priceRisenCode) : Error();
}

template <class Request>
static auto sender(const Request &request)
{
    // The request is captured by value, because the function outlives the call that made it and
    // may have to send it more than once.
    return [request](RPCManager::Either finish) { return RPCManager::sendRequest(request, finish); };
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

void RZRemoteResvanaManager::enqueueCall(Send send, ResponseHandler handler)
{
    calls_.push_back({std::move(send), std::move(handler)});
    // The call under way stays at the front until its answer arrives, so a size of 1 means that
    // nothing was running. Sending at a larger size would put two calls on their way at once.
    if (calls_.size() == 1)
        sendFirstCall();
}

template <class Request>
void RZRemoteResvanaManager::enqueue(const Request &request, ResponseHandler handler)
{
    enqueueCall(sender(request), std::move(handler));
}

template <class Request>
void RZRemoteResvanaManager::enqueueRequest(KeptChange change, const Request &request, ResponseHandler handler)
{
    // The number keeps equal changes to two reservations apart by name.
    change.name += " for reservation " + resvana_->resvana_id;
    enqueueCall([=](RPCManager::Either finish) { return sendChange(change, changeAttempt(request, finish)); },
                std::move(handler));
}

template <class Request>
void RZRemoteResvanaManager::enqueueChange(const Request &request, const PriceCheck &check, ResponseHandler handler)
{
    // The price can rise while the change is sent again, and the user can sign out while it is read.
    const Send send = [=, session = AccountSession::current()](RPCManager::Either finish) {
        // The price is read inside the attempt, so a repeated attempt reads it again before the
        // change goes out. The session, in contrast, is captured when the change is queued, so
        // signing out while it waits also stops it.
        return sendChange(
            [=, change = changeAttempt(request, finish)](const QString &id, const AnsweredChange &answered) {
                return check.send([=](const QVariant &response, const Error &error) {
                    // After a sign-out the response is not evaluated at all, and the change ends
                    // with the signed-out error.
                    const Error refusal = session.isCurrent() ? check.errorFor(response.toMap())
                                                              : resvanaCloudError(ResvanaCloudSignedOut);
                    const Error failure = error ? error : refusal;
                    // answered() gets only the error of reading the price, while finish() hands on
                    // the failure, which can also be a refusal, a risen price or the end of the
                    // session.
                    if (failure)
                        return answered(error, [=] { finish({}, failure); });
                    change(id, answered).detach();
                });
            });
    };
    enqueueCall(send, std::move(handler));
}

void RZRemoteResvanaManager::sendFirstCall()
{
    // `self` keeps the manager alive until the answer, which the handlers rely on, since they
    // capture plain `this`. The manager must therefore be owned by a shared_ptr.
    const auto finish = [this, self = shared_from_this()](const QVariant &response, const Error &error) {
        constexpr int notAnObjectCode = 1;
        // Moved out first, because pop_front() destroys the call that holds it.
        const ResponseHandler handler = std::move(calls_.front().handler);
        calls_.pop_front();
        // The next call starts before the handler runs, so a call that the handler adds lines up
        // behind those already waiting. If none is waiting, the queue is empty here and the added
        // call starts at once.
        if (!calls_.empty())
            sendFirstCall();
        // Handlers read fields from a map, so a response of another type becomes an error unless
        // there is one already.
        const bool isObject = response.typeId() == QMetaType::QVariantMap;
        handler(response.toMap(), error || isObject ? error : errorWithResvanaCode(notAnObjectCode));
    };
    calls_.front().send(finish).detach();
}

// Handlers update resvana_ before they come here on success, because the record of a cancellation
// is taken from its rooms.
void RZRemoteResvanaManager::finishChange(const Error &error, const Change &change, const Completion &completion)
{
    if (!error) {
        storeChange(change);
        return completion({});
    }
    const RequestIdentity now = RequestIdentity::current();
    // Only a different signed-in user ends it here. With nobody signed in, the reservation is
    // still read by means of its own credentials.
    if (now.isSignedIn() && now.userID != change.userID)
        return completion(error); // another user must not ask about the stay
    // An error doesn't prove that the server made no change, as the answer may have been lost on
    // the way. Reading the reservation brings resvana_ up to date, and isMade() then compares it
    // with what was wanted.
    getHotelReservationChangeInfo([=, this](const ReservationChangeInfo &, const Error &infoError) {
        // The error for a cancelled reservation also tells its state, and the rooms have been
        // marked by now. Without this case, a cancellation whose answer was lost would be reported
        // as failed. After other errors resvana_ may be out of date, so isMade() is not asked.
        const bool isKnown = !infoError || isAlreadyCancelledError(infoError);
        const bool isMade = isKnown && change.isMade();
        if (isMade)
            storeChange(change);
        else
            refreshStoredResvana();
        // The caller gets the error of the change itself, not that of the reading.
        completion(isMade ? Error() : error);
    });
}

// The refresh can fail, and then what was accepted must not be forgotten.
void RZRemoteResvanaManager::storeChange(const Change &change) const
{
    // Freebie requests come without this function and rely on the refresh alone.
    if (change.record) {
        AggregateResvanaCloud::instance()->changeRecord(resvana_->resvana_id, [&](QVariantMap &record) {
            recordRoomIDs(record, *resvana_);
            change.record(record);
        });
    }
    refreshStoredResvana();
    // Other rooms are free now.
    RZRequestCache::sharedCache()->removeAllContents();
    NotificationCenter::post(PricesNeedReloadingNotification);
}

std::shared_ptr<RZRoomReservation> RZRemoteResvanaManager::roomWithID(const QString &remoteId) const
{
    const auto room = std::ranges::find(resvana_->roomReservations, remoteId, &RZRoomReservation::remoteId);
    return room == resvana_->roomReservations.end() ? nullptr : *room;
}

// Updates resvana_ before the completion runs, an order that finishChange() depends on. A
// reservation that is already cancelled gets its rooms marked, but the error is still passed on.
void RZRemoteResvanaManager::getHotelReservationChangeInfo(CompletionWith<ReservationChangeInfo> completion)
{
    enqueue(changeInfoRequest(credentialsOf(*resvana_)), [=, this](const QVariantMap &response, const Error &error) {
        if (isAlreadyCancelledError(error))
            markAllRoomsCancelled(*resvana_);
        if (error)
            return completion({}, error);
        applyChangeInfo(*resvana_, response);
        completion(ReservationChangeInfo(response), {});
    });
}

static RZKCanModifyHotelReservationRequestConfig priceOfDates(const RZCompletedResvana &resvana, QDate checkIn,
                                                              QDate checkOut)
{
    return {resvana.resvana_id, checkIn, checkOut, resvana.resvana_pincode};
}

void RZRemoteResvanaManager::checkIfHotelReservationModificationIsAllowed(QDate checkIn, QDate checkOut,
                                                                          CompletionWith<double> completion)
{
    enqueue(priceOfDates(*resvana_, checkIn, checkOut), [=](const QVariantMap &response, const Error &error) {
        // The price is handed over even with an error, so the completion has to look at the error
        // first.
        completion(doubleForKey(response, "new_reservation_cost"),
                   errorUnlessFlagged(response, "found_new_dates", error));
    });
}

void RZRemoteResvanaManager::modifyHotelReservation(QDate checkIn, QDate checkOut, double confirmedPrice,
                                                    Completion completion)
{
    const auto errorFor = [=](const QVariantMap &response) {
        const double price = doubleForKey(response, "new_reservation_cost");
        // The risen price goes in as the given error, so it is reported even if the flag is unset.
        return errorUnlessFlagged(response, "found_new_dates", errorIfRisen(confirmedPrice, price));
    };
    const RZKChangeHotelReservationRequestConfig request(resvana_->resvana_id, checkIn, checkOut,
                                                         resvana_->resvana_pincode);
    // The first function is asked after a failure, to see whether the dates took effect anyway.
    // The second writes them to the saved record with the confirmed price, as the check has let
    // through nothing higher beyond rounding.
    const Change change{[=, this] { return resvana_->checkin == checkIn && resvana_->checkout == checkOut; },
                        [=](QVariantMap &record) { recordDates(record, checkIn, checkOut, confirmedPrice); }};
    enqueueChange(request, PriceCheck{sender(priceOfDates(*resvana_, checkIn, checkOut)), errorFor},
                  [=, this](const QVariantMap &response, const Error &error) {
                      const Error failure = errorUnlessFlagged(response, "change_success", error);
                      if (!failure) {
                          resvana_->checkin = checkIn;
                          resvana_->checkout = checkOut;
                      }
                      finishChange(failure, change, completion);
                  });
}

// The price checks and the change itself are all built from this, so the price that is confirmed
// belongs to the same details that are sent.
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
                                                   double confirmedPrice, Completion completion)
{
    const auto errorFor = [=](const QVariantMap &response) {
        const double price = doubleForKey(response, "new_price");
        return errorUnlessFlagged(response, "can_modify", errorIfRisen(confirmedPrice, price));
    };
    // Copied because `room` is only a reference and the answer comes later. The room is then
    // looked up again by this ID, as the reservation's rooms may have changed by that time.
    const QString id = room.remoteId;
    const auto isMade = [=, this] {
        const auto changed = roomWithID(id);
        return changed && hasDetails(*changed, details);
    };
    const Change change{isMade, [=](QVariantMap &record) { recordRoomDetails(record, id, details, confirmedPrice); }};
    enqueueChange(roomChange(room, details),
                  PriceCheck{sender(RZKCanModifyRoomReservationRequestConfig(roomChange(room, details))), errorFor},
                  [=, this](const QVariantMap &response, const Error &error) {
                      const Error failure = errorUnlessSuccess(response, error);
                      // If the room is no longer listed, there is nothing to update here, but the
                      // change still counts as made and is stored.
                      if (const auto changed = roomWithID(id); changed && !failure)
                          applyDetails(*changed, details);
                      finishChange(failure, change, completion);
                  });
}

void RZRemoteResvanaManager::cancelResvana(const QString &reason, double confirmedFee, Completion completion)
{
    const auto errorFor = [=](const QVariantMap &response) {
        return errorIfRisen(confirmedFee, doubleForKey(response, "cancellation_fee"));
    };
    // Counts as made once no room is held any more, whether this call or an earlier one cancelled
    // them.
    const Change change{[this] { return nonCancelledRoomReservations(*resvana_).empty(); },
                        [this](QVariantMap &record) { recordCancellations(record, *resvana_); }};
    enqueueChange(RZKCancelResvanaRequestConfig(resvana_->resvana_id, resvana_->resvana_pincode, reason),
                  PriceCheck{sender(changeInfoRequest(credentialsOf(*resvana_))), errorFor},
                  [=, this](const QVariantMap &response, const Error &error) {
                      const Error failure = errorUnlessSuccess(response, error);
                      if (!failure)
                          markAllRoomsCancelled(*resvana_);
                      finishChange(failure, change, completion);
                  });
}

void RZRemoteResvanaManager::cancelRoomReservation(const RZRoomReservation &room, const QString &remark,
                                                   double confirmedFee, Completion completion)
{
    const QString id = room.remoteId;
    const auto errorFor = [=](const QVariantMap &response) {
        // The response covers the whole reservation, so the fee is looked up by the room's ID. If
        // the room is not listed, its fee is unknown and the cancellation is refused.
        for (const QVariantMap &entry :
             arrayOfDictsForKey(dictionaryForKey(response, "reservations"), "room_reservation")) {
            if (stringRepresentationForKey(entry, "id") == id)
                return errorIfRisen(confirmedFee, doubleForKey(entry, "cancellation_fee"));
        }
        return refusalError();
    };
    RZKCancelRoomRequestConfig request(resvana_->resvana_id, resvana_->resvana_pincode, id.toULongLong());
    request.cancelRemark = remark;
    const auto isMade = [=, this] {
        const auto cancelled = roomWithID(id);
        return cancelled && cancelled->isCancelled;
    };
    const Change change{isMade, [this](QVariantMap &record) { recordCancellations(record, *resvana_); }};
    enqueueChange(request, PriceCheck{sender(changeInfoRequest(credentialsOf(*resvana_))), errorFor},
                  [=, this](const QVariantMap &response, const Error &error) {
                      const Error failure = errorUnlessSuccess(response, error);
                      // The room has to be marked before finishChange(), because
                      // recordCancellations() passes over rooms that are not.
                      if (const auto cancelled = roomWithID(id); cancelled && !failure)
                          cancelled->markCancelled(Calendar::now());
                      finishChange(failure, change, completion);
                  });
}

void RZRemoteResvanaManager::requestNewCheckInTime(int checkInHour, int checkOutHour, const QString &roomReservationId,
                                                   const QString &visit, Completion completion)
{
    RZKSpecialChangeRequest2RequestConfig request(resvana_->resvana_id.toULongLong(), resvana_->resvana_pincode,
                                                  roomReservationId.toULongLong());
    request.requestType = "early_checkin_or_late_checkout";
    // 0 stands for no change, so that hour is left out of the request.
    if (checkInHour != 0)
        request.hourIn = QString::number(checkInHour);
    if (checkOutHour != 0)
        request.hourOut = QString::number(checkOutHour);
    // The name tells which room and visit the request is for, and the contents what it asks:
    // "15-0" is a new check-in hour and no change to check-out. Another choice of hours keeps the
    // name and differs only in the contents.
    const QString hours = QString("%1-%2").arg(checkInHour).arg(checkOutHour);
    enqueueRequest(
        {.name = "hours of room " + roomReservationId + ' ' + visit, .contents = hours}, request,
        [=](const QVariantMap &response, const Error &error) { completion(errorUnlessSuccess(response, error)); });
}

void RZRemoteResvanaManager::setSpecialRequestsText(const QString &message, Completion completion)
{
    // The text is part of the name, so a different message is a different change.
    enqueueRequest({.name = "message " + message},
                   RZKSpecialChangeRequestRequestConfig(resvana_->resvana_id, message, resvana_->resvana_pincode),
                   [=, this](const QVariantMap &response, const Error &error) {
                       // Refreshed after a failure too, as the message may have arrived all the
                       // same; resvana_ itself is not updated here.
                       refreshStoredResvana();
                       completion(errorUnlessSuccess(response, error));
                   });
}

void RZRemoteResvanaManager::makeLumaroSpecialRequest(const RZSpecialRequest &freebie, Completion completion)
{
    // Refused without a call to the server, so the completion runs before this method returns.
    if (freebie.state() != RZSpecialRequest::State::NotRequested)
        return completion(refusalError());
    RZKLumaroFreebieRequestRequestConfig request(resvana_->resvana_id.toULongLong(), resvana_->resvana_pincode);
    request.lumaroPerksWidgetShuttle = request.lumaroPerksWidgetBike = "1";
    freebie.configureRequest(request);
    const QString type = freebie.requestType;
    const Change change{[=, this] {
        const SpecialRequests &all = resvana_->lumaroSpecialRequests;
        const auto requested = std::ranges::find(all, type, [](const auto &each) { return each->requestType; });
        return requested != all.end() && (*requested)->state() != RZSpecialRequest::State::NotRequested;
    }};
    // There is no price to check and no name to keep, so the request skips the other enqueue
    // methods.
    const Send send = [=](RPCManager::Either finish) { return sendChange(request, finish); };
    enqueueCall(send, [=, this](const QVariantMap &response, const Error &error) {
        Error failure = errorUnlessSuccess(response, error);
        const auto freebies =
            objectForKey<QVariantMap>(dictionaryForKey(response, "data"), "lumaro_reservation_freebies");
        // A success without the list of freebies is treated as a failure, which also protects the
        // dereference below. finishChange() then reads the reservation to decide.
        if (!failure && !freebies)
            failure = badResponseError();
        if (!failure)
            resvana_->lumaroSpecialRequests = RZSpecialRequest::specialRequestsFromDictionary(*freebies);
        finishChange(failure, change, completion);
    });
}

ResvanaCredentials credentialsOf(const RZCompletedResvana &resvana)
{
    return {resvana.resvana_id, resvana.resvana_pincode};
}

bool isAlreadyCancelledError(const Error &error)
{
    constexpr int alreadyCancelledCode = 1123;
    // The domain is compared as well, because the same number can mean something else in another
    // one.
    return error.is(RPCErrorDomain, alreadyCancelledCode);
}

bool hasPriceRisen(const Error &error)
{
    // Matches the error made by errorIfRisen(), so a caller can tell a risen price from a refusal.
    return error.is(ResvanaErrorDomain, priceRisenCode);
}
