#pragma once

#include "UI/Navigation/Router.h"

class UIView;

// What the buttons in the tablet's navigation bar open. `source` is the button, at which a popover points. A button is
// only shown if its route has a provider.

// Without a source, the menu points at the account button.
struct TabletAccountMenuRoute
{
    std::shared_ptr<UIView> source = {};
    bool showsAccount = false; // opens the profile or the sign-in screen in it
};

struct TabletAboutRoute
{
    std::shared_ptr<UIView> source;
};

struct TabletMessagesRoute
{
    std::shared_ptr<UIView> source;
};

struct TabletNotificationsRoute
{
    std::shared_ptr<UIView> source;
};

struct TabletSettingsRoute
{
    std::shared_ptr<UIView> source;
};

// The short list of reservations in a popover. Without a source, it points at the account button.
struct TabletReservationsRoute
{
    std::shared_ptr<UIView> source = {};
};
