#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/WorldAtlas.h"

// A destination, as the methods that look for one describe it.
QVariantMap placeResponse(const AtlasPlace &place, const ServerCall &call, const WorldAtlas &atlas);
