#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The account's favourites from before wishlists existed.
class RZKGetFavoriteHotelsRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getFavoriteHotels"; }
};
