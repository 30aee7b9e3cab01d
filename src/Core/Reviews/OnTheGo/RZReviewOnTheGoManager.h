#pragma once

#include "Core/Support/Storage/StorageDomains.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Foundation/Subscription.h"

#include <QVariantMap>

#include <map>

struct RZJSONReviewsOnTheGo;
class Error;

// Posted with the reservation's number when a rating was stored.
inline const QString RZReviewOnTheGoManagerReviewQueuedNotification =
    QStringLiteral("RZReviewOnTheGoManagerReviewQueuedNotification");
inline const QString RZReviewOnTheGoManagerReviewResvanaNumberKey =
    QStringLiteral("RZReviewOnTheGoManagerReviewResvanaNumberKey");
// Posted with an RZRCitySecret when the server thanks for a rating with a local's tip.
inline const QString RZReviewOnTheGoManagerDidReceiveCitySecretNotification =
    QStringLiteral("RZReviewOnTheGoManagerDidReceiveCitySecretNotification");
inline const QString RZReviewOnTheGoManagerCitySecretUserInfoKey =
    QStringLiteral("RZReviewOnTheGoManagerCitySecretUserInfoKey");

// Keeps the ratings that guests give during their stay, and sends each until the server accepts it: when it is given,
// at launch, and whenever the connection or the stored reservations change. The rating of a signed-in user is shown and
// sent only while that user is signed in. Main thread only.
class RZReviewOnTheGoManager
{
public:
    enum Option { SendToHotel = 1, ReturnCitySecret = 2 };

    static RZReviewOnTheGoManager &sharedInstance();
    RZReviewOnTheGoManager();

    // Replaces an earlier rating of the stay, but keeps its options. Without the reservation's PIN it waits.
    void queueReview(const QString &question, const QString &response, const QString &resvanaID, unsigned options = 0);
    void tryEmptyReviewQueue();

    // "excellent", "good", "average", "poor" or empty.
    QString reviewForResvana(const QString &resvanaID) const;
    bool sendsReviewToHotelForResvana(const QString &resvanaID) const;
    bool checkinReviewQueuedOrSubmittedForResvanaWithIdentifier(const QString &resvanaID) const;

    static QString titleForResponse(const QString &response);

private:
    struct Attempt
    {
        RequestHandle request;
        bool isRetryDue = false;
    };

    void trySending(const QString &resvanaID);
    void finish(const QString &resvanaID, const QVariantMap &sent, const Error &error);

    std::map<QString, Attempt> attempts_;
    Subscription connectionChanges_, reservationChanges_;
};
