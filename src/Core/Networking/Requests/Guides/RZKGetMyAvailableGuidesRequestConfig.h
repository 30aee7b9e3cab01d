#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The guides that the user's reservations unlock.
class RZKGetMyAvailableGuidesRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getMyAvailableGuides"; }
    const Fields &fields() const override;

    quint8 showExtendedHotelInfo = unset;
    quint8 showOnlyUfi = unset;
    quint8 showSuburbs = unset;
};
