#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <functional>

class RZCompletedResvana;

// Members can ask for a mail that prepares their own business trip.
bool canRequestPreTripEmail(const RZCompletedResvana &resvana);
RequestHandle requestPreTripEmail(const RZCompletedResvana &resvana, std::function<void(const Error &)> completion);
