#pragma once

#include "Platform/Views/UIView.h"

// Thanks the guest right after reserving, and says who has been notified. Sizes itself.
class RZResvanaConfirmationTopView : public UIView
{
public:
    RZResvanaConfirmationTopView(const QString &guestName, const QString &guestEmail, const QString &hotelName);
};
