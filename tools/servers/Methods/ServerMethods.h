#pragma once

#include "servers/Methods/ServerCall.h"

// Calls the named method; returns a fault if there is none.
QVariant callServerMethod(const ServerCall &call, World &world);
