#pragma once

#include "servers/Methods/ServerCall.h"

// What the method of that name answers; a fault when there is none.
QVariant callServerMethod(const ServerCall &call, World &world);
