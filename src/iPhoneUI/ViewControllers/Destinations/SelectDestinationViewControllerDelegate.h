#pragma once

#include <QtGlobal>

#include <memory>

class Location;
class SelectDestinationViewController;

class SelectDestinationViewControllerDelegate
{
public:
    virtual ~SelectDestinationViewControllerDelegate() = default;
    // Closes the screen. The stay being reserved has the dates and guests already that came with the destination.
    virtual void selectDestinationViewControllerDidSelectDestination(SelectDestinationViewController &screen,
                                                                     const std::shared_ptr<const Location> &) = 0;
    // Only in development builds; the screen closes by itself.
    virtual void selectDestinationViewControllerDidSelectTestHotel(SelectDestinationViewController &, qint64 /*id*/) {}
};
