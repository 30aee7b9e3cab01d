/*
 * Stores each rating before trying to send it, so that it survives a failure or a restart. One
 * storage domain holds a record per reservation and, under a key of its own, the list of queued
 * reservation numbers. Queueing writes both and then goes through the queue; each sendable rating
 * gets one request, and its result either marks the record as sent or leaves it for another try.
 * The map of attempts links these steps: an entry means that a request is running for that
 * reservation.
 */
#include "Core/Reviews/OnTheGo/RZReviewOnTheGoManager.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Responses/Reviews/RZJSONReviewsOnTheGo.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/Requests/Reviews/RZKReviewsOnTheGoRequestConfig.h"
#include "Core/Reviews/OnTheGo/RZRCitySecret.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

static const QString queuedResvanaIDsKey = QStringLiteral("RZReviewOnTheGoManagerQueuedResvanaIDsKey");

namespace {

// Reads the record whoever gave the rating. The end of a request needs this, because the user may
// have changed while it was running.
QVariantMap storedData(const QString &resvanaID)
{
    return KeyValueStorage::defaultStorage().objectForKey(resvanaID, RZReviewOnTheGoStorageDomain).toMap();
}

// Empty if another user gave the rating, who may have imported the same reservation.
QVariantMap dataForResvana(const QString &resvanaID)
{
    const QVariantMap data = storedData(resvanaID);
    const qint64 user = data["user"].toLongLong();
    // A record with user 0, or without a user, is visible to everyone. One of user 7 reads as
    // empty while user 9 is signed in, so it is neither shown nor sent, but it stays stored.
    return user == 0 || user == RequestIdentity::current().userID ? data : QVariantMap();
}

QStringList queuedResvanaIDs()
{
    return KeyValueStorage::defaultStorage()
        .objectForKey(queuedResvanaIDsKey, RZReviewOnTheGoStorageDomain)
        .toStringList();
}

// Writes the record and the queue together, because a rating is sent only if its number is in the
// list and its record says that it is waiting.
void store(const QString &resvanaID, const QVariantMap &data, const QStringList &queuedIDs)
{
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    storage.storeObject(data, resvanaID, RZReviewOnTheGoStorageDomain);
    storage.storeObject(queuedIDs, queuedResvanaIDsKey, RZReviewOnTheGoStorageDomain);
    storage.synchronizeOnBackground();
}

bool isWaiting(const QVariantMap &data)
{
    return data["inQueue"].toBool() && !data["isSent"].toBool() && !data["question"].toString().isEmpty()
        && !data["response"].toString().isEmpty();
}

RZKReviewsOnTheGoRequestConfig submitRequest(const QString &resvanaID, const QString &pin, const QVariantMap &data)
{
    RZKReviewsOnTheGoRequestConfig request("submit", resvanaID.toULongLong(), pin);
    request.question = QStringList(data["question"].toString());
    request.answer = QStringList(data["response"].toString());
    // This is the time of the attempt, not of the rating, so a retry carries a later time. The
    // fixed offset ends the text with the distance from UTC, such as +02:00.
    const QDateTime now = Calendar::now().toTimeZone(Calendar::zone());
    request.timeSubmitted = now.toOffsetFromUtc(now.offsetFromUtc()).toString(Qt::ISODate);
    if (data["sendToHotel"].toBool())
        request.sendCheckinRatingToHotel = 1;
    if (data["returnCitySecret"].toBool())
        request.returnCitySecret = 1;
    return request;
}

void announceCitySecret(const RZJSONReviewsOnTheGo &response, const QString &resvanaID)
{
    // A response can hold several tips, but only the first is announced.
    if (response.city_secrets.empty())
        return;
    const RZRCitySecret secret = RZRCitySecret::withJSON(*response.city_secrets.front(), resvanaID);
    NotificationCenter::post(RZReviewOnTheGoManagerDidReceiveCitySecretNotification, nullptr,
                             {{RZReviewOnTheGoManagerCitySecretUserInfoKey, QVariant::fromValue(secret)}});
}

} // namespace

RZReviewOnTheGoManager &RZReviewOnTheGoManager::sharedInstance()
{
    return singleton<RZReviewOnTheGoManager>();
}

RZReviewOnTheGoManager::RZReviewOnTheGoManager()
{
    // Done in the constructor, before any method of the manager can store a rating.
    KeyValueStorage::defaultStorage().encryptDomain(RZReviewOnTheGoStorageDomain);
    const auto retry = [this](const Notification &) { tryEmptyReviewQueue(); };
    connectionChanges_ = NotificationCenter::observe(kConnectionStatusNotification, retry);
    // A rating from a notification can come before its reservation.
    reservationChanges_ = NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification, retry);
}

void RZReviewOnTheGoManager::queueReview(const QString &question, const QString &response, const QString &resvanaID,
                                         unsigned options)
{
    // Starting from the existing record is what keeps earlier options. If it belongs to another
    // user, this is empty, and the new rating replaces that record without taking over its
    // options.
    QVariantMap data = dataForResvana(resvanaID);
    // Resetting the sent mark makes a changed rating go out again after an earlier one was
    // accepted.
    data.insert({{"question", question},
                 {"response", response},
                 {"inQueue", true},
                 {"isSent", false},
                 {"user", RequestIdentity::current().userID}});
    // Options are only ever switched on: a rating queued with SendToHotel and then replaced with
    // options 0 still goes to the hotel.
    if (options & SendToHotel)
        data["sendToHotel"] = true;
    if (options & ReturnCitySecret)
        data["returnCitySecret"] = true;
    QStringList queuedIDs = queuedResvanaIDs();
    if (!queuedIDs.contains(resvanaID))
        queuedIDs += resvanaID;
    // Stored before the notification, so that an observer that asks for the rating gets the new
    // one.
    store(resvanaID, data, queuedIDs);
    NotificationCenter::post(RZReviewOnTheGoManagerReviewQueuedNotification, nullptr,
                             {{RZReviewOnTheGoManagerReviewResvanaNumberKey, resvanaID}});
    tryEmptyReviewQueue();
}

void RZReviewOnTheGoManager::tryEmptyReviewQueue()
{
    for (const QString &resvanaID : queuedResvanaIDs())
        trySending(resvanaID);
}

// Keeps one request for each reservation, so that a rating isn't sent twice.
void RZReviewOnTheGoManager::trySending(const QString &resvanaID)
{
    if (const auto running = attempts_.find(resvanaID); running != attempts_.end()) {
        // The running request may be about to fail although the connection has just returned. The
        // mark lets its end start another attempt, instead of losing this trigger.
        running->second.isRetryDue = true;
        return;
    }
    const QVariantMap data = dataForResvana(resvanaID);
    const auto resvana = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(resvanaID);
    // A rating that can't be sent yet stays in the queue. An update of the stored reservations
    // tries again, by which time the reservation or its PIN may be there.
    if (!isWaiting(data) || !resvana || resvana->resvana_pincode.isEmpty())
        return;
    // The callback keeps a copy of the record as it was sent, which is later compared with the
    // stored one.
    attempts_[resvanaID].request = sendChange<RZJSONReviewsOnTheGo>(
        submitRequest(resvanaID, resvana->resvana_pincode, data), [=, this](const auto &response, const Error &error) {
            finish(resvanaID, data, error);
            if (response)
                announceCitySecret(*response, resvanaID);
        });
}

void RZReviewOnTheGoManager::finish(const QString &resvanaID, const QVariantMap &sent, const Error &error)
{
    // Removed first, because trySending would otherwise take this attempt for a running one and
    // only mark it.
    const auto attempt = attempts_.extract(resvanaID);
    // The user may have changed the rating in the meantime.
    if (QVariantMap data = storedData(resvanaID); !error && data == sent) {
        // Reached only if the stored record still equals what was sent. Queueing the same rating
        // again during the request changes nothing, so it isn't sent twice.
        data.insert({{"inQueue", false}, {"isSent", true}});
        QStringList queuedIDs = queuedResvanaIDs();
        queuedIDs.removeAll(resvanaID);
        store(resvanaID, data, queuedIDs);
    } else if (!error || attempt.mapped().isRetryDue) {
        // If "good" was accepted but the user chose "poor" meanwhile, the records differ and
        // "poor" is sent now. After a failure, this runs only if a trigger came during the
        // request; otherwise the rating waits for the next one.
        trySending(resvanaID);
    }
}

QString RZReviewOnTheGoManager::reviewForResvana(const QString &resvanaID) const
{
    const QVariant response = dataForResvana(resvanaID).value("response");
    // The type is checked because toString would also turn a stored number into text.
    return response.typeId() == QMetaType::QString ? response.toString() : QString();
}

bool RZReviewOnTheGoManager::sendsReviewToHotelForResvana(const QString &resvanaID) const
{
    return dataForResvana(resvanaID).value("sendToHotel").toBool();
}

bool RZReviewOnTheGoManager::checkinReviewQueuedOrSubmittedForResvanaWithIdentifier(const QString &resvanaID) const
{
    const QVariantMap data = dataForResvana(resvanaID);
    // Acceptance clears one mark and sets the other, so both are needed to cover a rating before
    // and after it is sent.
    return data["isSent"].toBool() || data["inQueue"].toBool();
}

// The titles use their own wording, so "excellent" maps to the tag for outstanding and "average"
// to the one for acceptable. An unknown response gives an empty title.
QString RZReviewOnTheGoManager::titleForResponse(const QString &response)
{
    if (response == u"excellent")
        return translatedStringForTag("ios_pb_live_reviews_outstanding");
    if (response == u"good")
        return translatedStringForTag("ios_pb_live_reviews_good");
    if (response == u"average")
        return translatedStringForTag("ios_pb_live_reviews_acceptable");
    if (response == u"poor")
        return translatedStringForTag("ios_pb_live_reviews_poor");
    return {};
}
