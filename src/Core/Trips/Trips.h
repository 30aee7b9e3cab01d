#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"

// The stored stays that are current or upcoming, earliest check-in first.
CompletedResvanas activeTrips();
// The stored stays that are past or cancelled.
CompletedResvanas previousTrips();
// The stored reservation that was made last, which may be past or cancelled. Null without one.
std::shared_ptr<RZCompletedResvana> lastConfirmedResvana();

QString cityNameOfStay(const RZCompletedResvana &resvana);
// The photo of the property in the list, and that of the destination on a card.
QUrl propertyPhotoOfStay(const RZCompletedResvana &resvana);
QUrl destinationPhotoOfStay(const RZCompletedResvana &resvana);
