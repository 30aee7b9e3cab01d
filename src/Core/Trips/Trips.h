#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Platform/Foundation/Subscriptions.h"

// The stored stays that are current or upcoming, earliest check-in first.
CompletedResvanas activeTrips();
// Calls back when that list may have changed: also for another user, and when the application returns from the
// background, since a stay may have begun or ended.
[[nodiscard]] Subscriptions observeActiveTrips(const std::function<void()> &changed);
// The stored stays that are past or cancelled.
CompletedResvanas previousTrips();
// The stored reservation that was made last, which may be past or cancelled. Null without one.
std::shared_ptr<RZCompletedResvana> lastConfirmedResvana();

QString cityNameOfStay(const RZCompletedResvana &resvana);
// The photo of the property in the list, and that of the destination on a card.
QUrl propertyPhotoOfStay(const RZCompletedResvana &resvana);
QUrl destinationPhotoOfStay(const RZCompletedResvana &resvana);
