#pragma once

#include <QString>

class Resvana;
class RZRoomBlock;
class UIButton;

// The number of an offer's selected rooms and their price: "2 (€ 240)".
QString selectedRoomsText(const Resvana &stay, const RZRoomBlock &room);
// For screen readers: names the offer, and says how many of its rooms are selected.
void labelCounterButtons(UIButton &remove, UIButton &add, const RZRoomBlock &room, const QString &selected);
