#pragma once

#include <QString>

class Hotel;
class RZRoomBlock;

// Plain texts about an offer. Their styled forms are in UI/Rooms.

// The server's name of an offer ends with its cancellation terms. Leave them out where the terms follow on their own.
QString roomNameText(const RZRoomBlock &room, bool termsFollow);
// The server's description of the meals; empty without a meal plan policy.
QString mealPlanPolicyWithoutIcon(const RZRoomBlock &room);
// "Beds: 1 double bed / 2 x single bed"
QString bedTypeText(const RZRoomBlock &room);
// "20 m²", in the user's units.
QString surfaceSizeWithSymbolString(const RZRoomBlock &room);
// "Room size: 20 m²"; empty if it is unknown.
QString roomSizeText(const RZRoomBlock &room);
QString facilitiesString(const RZRoomBlock &room);

// What a property rents out, for texts that avoid the word "room".
enum class UnitKind { Room, Apartment, Home };
// Homes and apartments count as rooms below this variant of the wording experiment.
UnitKind unitKindOf(const Hotel &hotel, int minimumVariant);
