#pragma once

#include <QVariantMap>

class ServerCall;
class World;
struct StoredRecord;
struct WorldProperty;

// The parts of a reservation's response that only the confirmation shows, as far as the call asks for them.

// The charges and add-ons of one booked room.
QVariantMap roomConfirmationContent(const QVariantMap &booked, int nights, const WorldProperty &property,
                                    const ServerCall &call);
// Important information, the key of a home, injected items and the message about the last change.
QVariantMap confirmationContent(const StoredRecord &reservation, const WorldProperty &property, const ServerCall &call,
                                World &world);
