#pragma once

#include <QRegularExpression>
#include <QVariant>

#include <vector>

enum class ServerFault { Delay, Drop, Status, Truncate, HTML, WrongTypes, Fault, ExpiredCertificate };

// What shall go wrong, for which calls, and how often. Tests and people who try the application by hand set it.
class ServerFaults
{
public:
    struct Switch
    {
        ServerFault fault = ServerFault::Delay;
        QString pattern; // a method or a path, "*" for any text
        QRegularExpression matching;
        int amount = 0; // milliseconds, a status, a fault's code
        int times = -1; // without end
    };

    // {"fault": "delay", "amount": 2000, "calls": "resvanas.get*", "times": 3}. Tells what is wrong with it, if
    // anything.
    QString set(const QVariantMap &wanted);
    void clear() { switches_.clear(); }
    QVariantList list() const;

    // The faults that this call meets; each is counted.
    std::vector<Switch> meet(const QString &path);
    bool shouldUseExpiredCertificate();

private:
    std::vector<Switch> switches_;
};
