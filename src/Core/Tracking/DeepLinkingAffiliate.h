#pragma once

#include <QDateTime>
#include <QString>

class QUrl;

// The partner whose link last opened the application. Reservations are attributed to it.
struct DeepLinkingAffiliate
{
    // The stored affiliate; invalid if there is none.
    static DeepLinkingAffiliate instance();
    // Reads the link's arguments "aid", "source" and "trip_id". Invalid unless "aid" is a number.
    static DeepLinkingAffiliate ofLink(const QUrl &link);
    void store() const;

    bool isValid() const { return !affiliateId.isEmpty(); }
    qint64 timeSinceRegistered() const; // in whole seconds

    QString affiliateId;
    QString source = {}; // the search source
    QString thirdPartyIdentifier = {};
    QString originatingURL = {}; // without what could sign a user in or open a reservation
    QDateTime registered = {};
};
