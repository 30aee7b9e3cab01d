#pragma once

#include <QMap>
#include <QString>

class RZCompletedResvana;
struct RZRoomReservation;

// The texts by title.
QMap<QString, QString> policiesOfRoom(const RZRoomReservation &room);

// The texts by title, from the first room's record or, right after reserving, from the first offer. None is empty.
QMap<QString, QString> propertyPolicies(const RZCompletedResvana &resvana);
