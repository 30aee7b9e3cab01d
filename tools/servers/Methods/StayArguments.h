#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/WorldStay.h"

#include <optional>

// Zero if the dates are invalid or too far apart.
int nightsBetween(QDate arrival, QDate departure, int longest = 30);
// The requested stay; nullopt if the dates are invalid.
std::optional<WorldStay> stayOf(const ServerCall &call, World &world);
// Whether the caller is signed in and a member, which decides on prices.
void setGuest(WorldStay &stay, const ServerCall &call, World &world);
