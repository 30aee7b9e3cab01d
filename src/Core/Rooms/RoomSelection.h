#pragma once

#include <optional>
#include <string_view>

class RZRoomBlock;
class Resvana;

// The rules for selecting rooms, on phones and tablets.

// Each offer has its own reserve button in place of a counter. Phones only.
inline constexpr std::string_view roomSelectionExperiment = "room_list_new_room_selection_iphone";
bool modalRoomSelectionExperimentActive();

// Whether one more room of the offer can be selected. Under an experiment, the offers of a room type share its rooms.
bool canAddRoom(const Resvana &stay, const RZRoomBlock &room);
// The average over the selected rooms of the offer, or the price of one. An offer without prices has none.
std::optional<double> pricePerRoom(const Resvana &stay, const RZRoomBlock &room);
// Replaces the selection. Returns false, changing nothing, if the offer has no room.
bool selectOnly(Resvana &stay, const RZRoomBlock &room);

enum class SelectionProblem { None, NoRooms, TooFewBeds };
// What to tell the user before reserving.
SelectionProblem selectionProblem(const Resvana &stay);
