#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <optional>

class Error;
class Hotel;
class QUrl;
class RZCompletedResvana;

// Adds the reservation's number, city and property.
void logWayfinderEvent(const QString &event, const RZCompletedResvana &resvana);
void trackEndOfMapDownload(bool isStored, const RZCompletedResvana &resvana);
// A map or its routing graph couldn't be downloaded or used.
void trackFailedMapFile(const QUrl &address, const Error &error);

// The user looks at a confirmation, at some distance from the property.
void trackResvanaConfirmationWithResvana(const RZCompletedResvana &resvana);
// The user wants to know the way to a property. The start is unknown without a position.
void trackRoutePlanning(const std::optional<CLLocationCoordinate2D> &start, const Hotel &hotel);
