/*
 * Converts between statuses and the server's names through one table, where a name's position is
 * the number of its enumerator, so both must change together.
 */
#include "Core/Messaging/Entities/SubmittedRequestStatus.h"

#include <algorithm>
#include <iterator>

// In the order of the enumeration.
static constexpr const char *names[] = {
    "approved_free",
    "approved_charge",
    "declined_by_guest",
    "declined_by_hotel",
    "open_answer",
    "subject_of_availability_free",
    "subject_of_availability_charge",
    "waiting_for_guest_response",
    "in_progress",
    "stopped_by_guest",
};

QString stringFromSubmittedRequestStatus(SubmittedRequestStatus status)
{
    return QLatin1StringView(names[int(status)]);
}

std::optional<SubmittedRequestStatus> submittedRequestStatusFromString(const QString &name)
{
    // The match is exact and depends on case.
    const auto found = std::ranges::find_if(names, [&](const char *known) { return name == QLatin1StringView(known); });
    if (found == std::end(names))
        return std::nullopt;
    // "open_answer" is found at position 4, which is OpenAnswer.
    return SubmittedRequestStatus(found - std::begin(names));
}
