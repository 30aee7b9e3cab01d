#pragma once

#include <QDateTime>
#include <QString>

// The partner whose link last opened the application. Reservations are attributed to it.
// TODO(deep links): store the affiliate of each link that opens the application.
struct DeepLinkingAffiliate
{
    // The stored affiliate; invalid if there is none.
    static DeepLinkingAffiliate instance();
    void store() const;

    bool isValid() const { return !affiliateId.isEmpty(); }
    qint64 timeSinceRegistered() const; // in whole seconds

    QString affiliateId;
    QString source = {}; // the search source
    QString thirdPartyIdentifier = {};
    QString originatingURL = {};
    QDateTime registered = {};
};
