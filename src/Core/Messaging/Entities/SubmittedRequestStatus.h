#pragma once

#include <QString>

#include <optional>

// The stage that a guest's request to the property, or the property's offer to the guest, has reached.
enum class SubmittedRequestStatus {
    ApprovedFree,
    ApprovedCharge,
    DeclinedByGuest,
    DeclinedByHotel,
    OpenAnswer,
    SubjectOfAvailabilityFree,
    SubjectOfAvailabilityCharge,
    WaitingForGuestResponse, // the property asks the guest to accept a charge
    InProgress,
    StoppedByGuest,
};

// The status of the server's name for it, or nullopt for an unknown name.
std::optional<SubmittedRequestStatus> submittedRequestStatusFromString(const QString &name);
QString stringFromSubmittedRequestStatus(SubmittedRequestStatus status);
