#pragma once

#include <QString>

class RZRoomBlock;

// The longer texts of the room information screen. A text that doesn't apply is empty.

// The adults and the children who stay free; empty if no child does.
QString maxPersonsText(const RZRoomBlock &room);
// The numbered bed configurations, with one line for each type of bed.
QString beddingOptionsText(const RZRoomBlock &room);
// "Special conditions, Pay later"
QString paymentConditionsText(const RZRoomBlock &room);
