/*
 * Declares the summary row that tells in whose name the reservation is made.
 */
#pragma once

#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCell.h"

struct RZUserProfile;

class RZBookInstantlyGuestNameCell : public RZBookInstantlyCell
{
public:
    RZBookInstantlyGuestNameCell();

    void show(const RZUserProfile &guest);

private:
    const std::shared_ptr<UILabel> guestNameLabel_, emailLabel_;
};
