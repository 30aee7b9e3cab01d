#pragma once

#include <QString>

class RZRoomBlock;
class Resvana;

// Plain texts that summarise a reservation in the forms.

// The charges on all selected rooms of an offer, one per line. Uses the server's breakdown when available.
QString chargesTextForRoom(const Resvana &stay, const RZRoomBlock &room);
// The beds and the extras that were chosen for these rooms, one per line.
QString choicesTextForRoom(const Resvana &stay, const RZRoomBlock &room);

// The three paragraphs that the user checks before confirming.
QString propertySummaryText(const Resvana &stay);
QString guestSummaryText(const Resvana &stay);
QString roomsSummaryText(const Resvana &stay);
