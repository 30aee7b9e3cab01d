#pragma once

#include "Platform/MapServices/MapTile.h"

class StreetNetwork;

// The features of one tile, in as much detail as its level shows.
MapTile cutTile(StreetNetwork &streets, const MapTileID &id);
