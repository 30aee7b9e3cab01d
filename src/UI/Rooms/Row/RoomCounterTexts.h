#pragma once

#include <QString>

class Resvana;
class RZRoomBlock;
class UIButton;

// The number of an offer's selected rooms and their price: "2 (€ 240)".
QString selectedRoomsText(const Resvana &stay, const RZRoomBlock &room);
// Sets the accessibility labels, which name the offer.
void labelCounterButtons(UIButton &remove, UIButton &add, const RZRoomBlock &room);
