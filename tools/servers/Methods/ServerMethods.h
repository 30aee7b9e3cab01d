#pragma once

#include "servers/Methods/ServerCall.h"

// Returns the response of the method that the call names, or a fault if there is no such method.
QVariant callServerMethod(const ServerCall &call, World &world);

// Aborts if the name is already registered.
bool registerServerMethod(const char *name, ServerMethod *method);

// Goes below the function: SERVER_METHOD("mobile.getDeals", getDeals);
#define SERVER_METHOD(name, function)                                                                                  \
    [[maybe_unused]] static const bool function##IsRegistered = registerServerMethod(name, function)
