#pragma once

#include "Platform/Views/UIView.h"

#include <QDate>

class RZSimpleDateWeekdayView;

// The dates of a stay as two outlined buttons. Sizes itself.
class RZOutlinedCheckInCheckOutButtonsView : public UIView
{
public:
    using Action = std::function<void(const std::shared_ptr<UIView> &button)>;

    RZOutlinedCheckInCheckOutButtonsView(Action changeCheckIn, Action changeCheckOut);

    void setDates(QDate checkIn, QDate checkOut);

private:
    const std::shared_ptr<RZSimpleDateWeekdayView> checkInButton_, checkOutButton_;
};
