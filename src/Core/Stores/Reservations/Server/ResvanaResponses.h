#pragma once

#include <QVariantMap>

#include <optional>

// Convert the server's reservations to the saved dictionaries that RZCompletedResvana restores. Thread-safe.

struct ResvanasPage
{
    QList<QVariantMap> resvanas;
    QString paginationToken; // empty on the last page
};

// Returns nullopt unless the response has a "result" list.
std::optional<ResvanasPage> resvanasFromGetMyResvanasCallWithPagination(const QVariant &response);
// Takes one entry or a list. Invalid entries and those without rooms are skipped.
QList<QVariantMap> resvanasFromGetMyResvanasCall(const QVariant &response);
std::optional<QVariantMap> resvanaFromGetMyResvanaCall(const QVariant &entry);
// Whether the user can message properties, if the response says so: "is_enabled" and "was_enabled".
std::optional<QVariantMap> p2gFeatureStatusFromGetMyResvanaCall(const QVariant &response);
QVariantMap roomDataFromRoomNode(const QVariantMap &node);

// Keeps what the stored record has and the response lacks: the booker, if the server sent no name and no email address,
// and values that only the account's list has.
QVariantMap resvanaByMergingResvana(QVariantMap resvana, const QVariantMap &stored);
