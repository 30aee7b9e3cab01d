#pragma once

#include <QString>

#include <functional>
#include <memory>

class RZCompletedResvana;
class RZRemoteResvanaManager;
class UIView;
class UIViewController;
struct ReservationChangeInfo;

// Everything that can be changed about a reservation. Pushed, or presented if there is no navigation stack.
struct ManageReservationRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
    std::shared_ptr<UIView> popoverAnchor = {}; // for tablets: opens it in a popover that points at this view
    std::function<void()> changed = {};
    std::function<void()> cancelled = {}; // follows `changed`
};

struct ChangeReservationDatesRoute
{
    std::shared_ptr<RZRemoteResvanaManager> manager;
};

// Load the manager's change information first: it has the fees.
struct CancelReservationRoute
{
    std::shared_ptr<RZRemoteResvanaManager> manager;
    std::function<void()> cancelled = {};
};

// Asks for other check-in or check-out hours, in a modal screen; for notifications and links.
struct CheckInOutTimesRoute
{
    std::shared_ptr<RZRemoteResvanaManager> manager;
    QString roomReservationId;
    const ReservationChangeInfo &changeInfo;
};

// The conversation with the property.
struct MessageThreadRoute
{
    QString resvanaNumber;
};
