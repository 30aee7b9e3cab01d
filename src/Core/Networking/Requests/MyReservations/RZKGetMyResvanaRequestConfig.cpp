#include "Core/Networking/Requests/MyReservations/RZKGetMyResvanaRequestConfig.h"

const Fields &RZKGetMyResvanaRequestConfig::fields() const
{
    using Self = RZKGetMyResvanaRequestConfig;
    static const Fields table = RZKResvanaDetailsRequestConfig::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("show_bb_rewards", &Self::showBbRewards),
        field("show_overbooked", &Self::showOverbooked),
        field("support_actions", &Self::supportActions),
    });
    return table;
}
