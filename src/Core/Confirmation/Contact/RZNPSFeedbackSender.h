#pragma once

#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"

class RZCompletedResvana;

// Sends and tracks the answers of the net promoter score survey. A request outlives the sender.
class RZNPSFeedbackSender
{
public:
    explicit RZNPSFeedbackSender(const RZCompletedResvana &resvana,
                                 QString trackingCategoryName = QStringLiteral("Resvana confirmation"));

    void sendNPSFeedback(int score, ResvanaUpdateCompletion completion) const;
    // The text may be empty.
    void sendNPSFreeText(const QString &text, ResvanaUpdateCompletion completion) const;

private:
    ResvanaCredentials credentials_;
    int cityUFI_;
    QString trackingCategoryName_;
};
