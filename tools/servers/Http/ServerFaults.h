#pragma once

#include <QRegularExpression>
#include <QVariant>

#include <vector>

enum class ServerFault {
    Delay,
    Slow,
    Drop,
    Status,
    Truncate,
    HTML,
    WrongTypes,
    Fault,
    Body,
    NoLength,
    ExpiredCertificate
};

// Fault injection: which fault, for which calls, and how often. Set by tests or manually.
class ServerFaults
{
public:
    struct Switch
    {
        ServerFault fault = ServerFault::Delay;
        QString pattern; // a method or a path, "*" for any text
        QRegularExpression matching;
        int amount = 0;  // milliseconds, a status, a fault's code
        int times = -1;  // unlimited
        int after = 0;   // matching calls that still pass
        QByteArray body; // replaces the response's
    };

    // {"fault": "delay", "amount": 2000, "calls": "resvanas.get*", "times": 3}. Returns an error message if invalid.
    QString set(const QVariantMap &wanted);
    void clear() { switches_.clear(); }
    QVariantList list() const;

    // The faults that apply to this call. Decrements their remaining counts.
    std::vector<Switch> takeMatching(const QString &path);
    bool shouldUseExpiredCertificate();

private:
    std::vector<Switch> switches_;
};
