#include "Core/DataModel/ReservationInProgress.h"

#include <utility>

static std::shared_ptr<const ReservationInProgress> &pluggedIn()
{
    static auto *reservation =
        new std::shared_ptr<const ReservationInProgress>(std::make_shared<ReservationInProgress>());
    return *reservation;
}

void ReservationInProgress::plugIn(std::shared_ptr<const ReservationInProgress> reservation)
{
    pluggedIn() = reservation ? std::move(reservation) : std::make_shared<ReservationInProgress>();
}

const ReservationInProgress &ReservationInProgress::current()
{
    return *pluggedIn();
}
