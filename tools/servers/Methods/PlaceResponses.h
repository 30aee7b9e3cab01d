#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/WorldAtlas.h"

// A destination in the format of the lookup methods.
QVariantMap placeResponse(const AtlasPlace &place, const ServerCall &call, const WorldAtlas &atlas);
