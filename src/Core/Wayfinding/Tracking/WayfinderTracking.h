#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QVariantMap>

#include <optional>

class Hotel;
class RZCompletedResvana;

// Adds the reservation's number, city and property.
void logWayfinderEvent(const QString &event, const RZCompletedResvana &resvana, QVariantMap data = {});
void trackEndOfMapDownload(bool isStored, const RZCompletedResvana &resvana);

// The user looks at a confirmation, at some distance from the property.
void trackResvanaConfirmationWithResvana(const RZCompletedResvana &resvana);
// The user wants to know the way to a property. The start is unknown without a position.
void trackRoutePlanning(const std::optional<CLLocationCoordinate2D> &start, const Hotel &hotel);
