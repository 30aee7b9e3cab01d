#pragma once

#include "UI/Navigation/Router.h"

class RZCompletedResvana;
class URLImageView;

// Pushes the list of all reservations.
struct MyResvanasRoute
{
};

// Adds a reservation by number and PIN.
struct ImportResvanaRoute
{
    bool alwaysPushes = false; // ignores the experiment that presents the newer screen
};

// Presents one reservation with its actions.
struct SingleResvanaRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
};

// Presents the destination screen of a stay.
struct DestinationScreenRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
    std::shared_ptr<URLImageView> photo; // where the transition starts
};
