/*
 * Extends the base request's field table with the reservation number and the PIN, marking the PIN
 * as secret.
 */
#include "Core/Confirmation/Details/RZKWalletPassRequestConfig.h"

const Fields &RZKWalletPassRequestConfig::fields() const
{
    using Self = RZKWalletPassRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
    });
    return table;
}
