#pragma once

#include <QString>

class ServerCall;
struct WorldProperty;

// Empty for a property that belongs to no chain.
QString chainLogoURL(const WorldProperty &property, const ServerCall &call);
