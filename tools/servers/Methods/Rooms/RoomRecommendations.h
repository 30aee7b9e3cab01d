#pragma once

#include <QVariantList>

#include <vector>

class ServerCall;
struct WorldOffer;
struct WorldProperty;

// The "room_recommendation" for the guests that a call names; empty if they don't fit.
QVariantList roomRecommendations(const std::vector<WorldOffer> &offers, const WorldProperty &property, int nights,
                                 const ServerCall &call);
