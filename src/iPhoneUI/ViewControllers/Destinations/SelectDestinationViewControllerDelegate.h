#pragma once

#include <QtGlobal>

#include <memory>

class Location;
class SelectDestinationViewController;

class SelectDestinationViewControllerDelegate
{
public:
    virtual ~SelectDestinationViewControllerDelegate() = default;
    // The delegate dismisses the screen. Dates and guests from a recent search are already applied to the current stay.
    virtual void selectDestinationViewControllerDidSelectDestination(SelectDestinationViewController &screen,
                                                                     const std::shared_ptr<const Location> &) = 0;
    // Development builds only; the screen dismisses itself.
    virtual void selectDestinationViewControllerDidSelectTestHotel(SelectDestinationViewController &, qint64 /*id*/) {}
};
