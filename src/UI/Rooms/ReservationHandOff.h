#pragma once

#include "Core/Tracking/Funnel/RZReservationFlowTrackingContext.h"

#include <functional>
#include <memory>

class UIViewController;

// The steps from selected rooms to their reservation.

// Runs `proceed` at once and returns true if rooms are selected and hold all adults. Otherwise shows an alert, from
// which the user may still proceed with too few beds.
bool confirmSelection(const Resvana &stay, const std::function<void()> &proceed);

// Tells the user, once, that a chosen room has been taken by another guest. Shows nothing if none has.
void showLostRooms(Resvana &stay, const std::function<void()> &closed = [] {});

// Opens the instant reservation if the stay and the user are eligible, and the form otherwise.
void confirmActionBook(UIViewController &from, const std::shared_ptr<Resvana> &stay,
                       const std::shared_ptr<RZReservationFlowTrackingContext> &tracking,
                       RZReservationFlowTrackingContext::Origin origin);
// Starts the timer "timer_book_process", which the form stops.
void showRegularBookProcess(UIViewController &from, const std::shared_ptr<Resvana> &stay,
                            const std::shared_ptr<RZReservationFlowTrackingContext> &tracking,
                            RZReservationFlowTrackingContext::Origin origin);
