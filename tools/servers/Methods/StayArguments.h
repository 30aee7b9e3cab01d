#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/WorldStay.h"

#include <optional>

// The stay that a call asks for; none without sensible dates.
std::optional<WorldStay> stayOf(const ServerCall &call);
