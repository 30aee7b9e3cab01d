#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/WorldStay.h"

#include <optional>

// The requested stay; nullopt if the dates are invalid.
std::optional<WorldStay> stayOf(const ServerCall &call, World &world);
