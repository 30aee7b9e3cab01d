#pragma once

#include "Core/Networking/RepeatedRequest.h"
#include "Platform/Foundation/Object.h"

#include <QStringList>

class RZCompletedResvana;

// Finds reservations that were made while signed out, but whose response never arrived because the application ended
// or the connection was lost. Without it, the guest has neither number nor PIN. Reservations of an account are in its
// list. Main thread only.
class UnansweredReservations : public Object
{
public:
    // Called for each reservation that was found, when it is stored.
    using Found = std::function<void(const std::shared_ptr<RZCompletedResvana> &)>;

    explicit UnansweredReservations(Found found);
    // Before the user can reserve. Asks until the server has answered.
    void start();

private:
    RequestHandle send(const RepeatedRequest::Completion &completion);
    void didAnswer(const QVariant &response, const Error &error, const RepeatedRequest::Completion &completion);
    void finishFirst(const RepeatedRequest::Completion &completion);

    const Found found_;
    QStringList requestIDs_;
    RepeatedRequest request_;
};
