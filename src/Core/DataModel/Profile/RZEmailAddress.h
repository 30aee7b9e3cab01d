#pragma once

#include <QVariantMap>

// One of the user's email addresses.
struct RZEmailAddress
{
    // Bits. Without any, the address is secondary, private and verified.
    enum Type : unsigned { Secondary = 0, Primary = 1, Business = 2, Unverified = 4 };

    QString email;
    unsigned emailType = Secondary;

    bool primary() const { return emailType & Primary; }
    bool business() const { return emailType & Business; }
    bool unverified() const { return emailType & Unverified; }

    static RZEmailAddress withFlags(const QString &email, bool primary, bool business, bool unverified);
    static RZEmailAddress fromDictionary(const QVariantMap &dictionary);
    QVariantMap toDictionary() const;
    // The translated label of a single type; empty for a combination.
    static QString stringForType(unsigned type);

    friend bool operator==(const RZEmailAddress &, const RZEmailAddress &) = default;
};
