#pragma once

#include "Core/Networking/Changes/KeptIDs.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QVariantMap>

#include <optional>

// What the server returns for an order that it has accepted.
struct ReservedOrder
{
    // Null unless the response has a number and a PIN.
    static std::optional<ReservedOrder> fromResponse(const QVariant &response);

    // The server can't name the reservation yet.
    bool isPending() const { return number == "0"; }

    QString number, pin;
    QVariantMap response;
    KeptChange order = {}; // the latest one with its request ID
};

// Asks the server what became of the orders whose IDs are on disk. Main thread only.
class UnansweredOrders : public Object
{
public:
    using IsMeant = std::function<bool(const KeptChange &order)>;
    using Completion = std::function<void(const std::optional<ReservedOrder> &reserved, const Error &error)>;

    // Completes with the first one that is reserved and not cancelled, null if there is none, or an error if the server
    // doesn't answer.
    void findReserved(const IsMeant &isMeant, Completion completion);

private:
    void askNext();
    void didAnswer(const QVariant &response, const Error &error);
    void checkReservation(const ReservedOrder &reserved);
    void forgetFirst();
    void finish(const std::optional<ReservedOrder> &reserved, const Error &error);

    QList<KeptChange> orders_; // the first one is being asked about
    Completion completion_;
    RequestHandle request_;
};
