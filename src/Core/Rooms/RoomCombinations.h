#pragma once

class RZRoomBlock;
class Resvana;

// The limit of the stand-alone room counters. It is that of canAddRoom(), under an experiment of its own. Used only
// in the catalogue.

// Whether the offers of a room type share its rooms.
bool disablesInvalidRoomCombinations();
bool canIncreaseNumberOfRooms(const Resvana &stay, const RZRoomBlock &room);
