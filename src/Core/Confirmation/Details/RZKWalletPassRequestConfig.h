/*
 * Describes the backend call that fetches the wallet pass values of a reservation, identified by
 * number and PIN.
 */
#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKWalletPassRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getWalletPass"; }
    const Fields &fields() const override;

    QString bn; // the reservation number
    QString pincode;
};
