/*
 * Makes the list of reservations in one of two forms.
 */
#include "iPhoneUI/ViewControllers/Trips/List/ResvanaListWithActionViewController.h"

#include "Core/Tracking/RZFlatExperimentsController.h"

std::shared_ptr<UIViewController> createMyResvanasViewController(ResvanaListScope scope)
{
    // Variant 0 gives the older list, any other the newer one, both with the same scope.
    if (trackVariant("pb_refactor_resvana_list_iphone") != 0)
        return std::make_shared<ResvanaListWithActionViewController>(scope);
    return std::make_shared<ResvanasListViewController>(scope);
}
