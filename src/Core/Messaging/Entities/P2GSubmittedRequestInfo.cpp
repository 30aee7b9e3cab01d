/*
 * Reads one request record of a server response into a value, and compares two such values. A
 * record is dropped as a whole when its identifier, type, status or either date is unusable, while
 * the rooms, fee, parameters and texts are taken without a check.
 */
#include "Core/Messaging/Entities/P2GSubmittedRequestInfo.h"

#include "Core/Messaging/Entities/GuestRequestType.h"
#include "Core/Support/Dates/EpochTime.h"
#include "Core/Support/TypedValues.h"

#include <tuple>

std::optional<P2GSubmittedRequestInfo> P2GSubmittedRequestInfo::fromDictionary(const QVariantMap &record)
{
    const auto identifier = longLongNumberForKey(record, "id");
    const QString type = stringForKey(record, "type");
    const QDateTime created = dateFromEpochSeconds(doubleNumberForKey(record, "created"));
    const QDateTime changed = dateFromEpochSeconds(doubleNumberForKey(record, "last_change"));
    const auto status = submittedRequestStatusFromString(stringForKey(record, "status"));
    if (!identifier || !isKnownGuestRequestType(type) || !created.isValid() || !changed.isValid() || !status)
        return std::nullopt;

    // A set, so the order and repetition of rooms don't matter: a record with 7, 5, 7 equals one
    // with 5, 7.
    QSet<QString> rooms;
    for (const QVariant &room : arrayForKey(record, "rres_ids"))
        rooms.insert(room.toString());
    // Text that isn't a UUID gives a null QUuid, which doesn't reject the record. The identifier
    // and status can be dereferenced because the check above has returned for empty ones.
    return P2GSubmittedRequestInfo{
        .uuid = QUuid(stringForKey(record, "uuid")),
        .identifier = *identifier,
        .type = type,
        .creationDate = created,
        .lastModificationDate = changed,
        .status = *status,
        .parameters = dictionaryForKey(record, "parameters"),
        .fee = dictionaryForKey(record, "fee"),
        .roomReservationIdentifiers = rooms,
        .localizedApproveQuestion = stringForKey(record, "approve_question"),
        .localizedLongStatusDescription = stringForKey(record, "status_localized_long"),
        .localizedShortStatusDescription = stringForKey(record, "status_localized_short"),
    };
}

bool operator==(const P2GSubmittedRequestInfo &a, const P2GSubmittedRequestInfo &b)
{
    // The tuple refers to the members instead of copying them. A new member takes part in the
    // comparison only once it is added here.
    const auto content = [](const P2GSubmittedRequestInfo &info) {
        return std::tie(info.uuid, info.identifier, info.type, info.creationDate, info.lastModificationDate,
                        info.status, info.parameters, info.roomReservationIdentifiers, info.localizedApproveQuestion,
                        info.localizedLongStatusDescription, info.localizedShortStatusDescription);
    };
    return content(a) == content(b);
}
