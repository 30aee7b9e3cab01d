/*
 * Decides whether a step back in the navigation stack may go ahead or is replaced by a return to
 * the property's page. A plain "back" is turned into a pop to a given screen, so that one check
 * covers both. That check compares the positions of the page, the destination and the reservation
 * form.
 */
#include "iPhoneUI/ViewControllers/Property/ReturnAfterSignIn.h"

#include "Core/PropertyPage/HotelPageData.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "UI/Navigation/Routes/RoomRoutes.h"

static bool isReservationForm(const std::shared_ptr<UIViewController> &screen)
{
    return dynamic_cast<const ReservationFormScreen *>(screen.get()) != nullptr;
}

bool ReturnAfterSignIn::shouldPop(UINavigationController &navigation)
{
    const auto &stack = navigation.viewControllers();
    // The destination of a plain "back" is the second screen from the top. With fewer than two
    // screens there is none, and the pop is allowed.
    return stack.size() < 2 || shouldPopToViewController(navigation, stack[stack.size() - 2]);
}

bool ReturnAfterSignIn::shouldPopToViewController(UINavigationController &navigation,
                                                  const std::shared_ptr<UIViewController> &target)
{
    const auto &stack = navigation.viewControllers();
    const auto page = std::ranges::find(stack, &page_, &std::shared_ptr<UIViewController>::get);
    const auto destination = std::ranges::find(stack, target);
    const auto form = std::ranges::find_if(stack, isReservationForm);
    // With the page at 0, the room list at 1 and the form at 2, a pop to 1 stops in between, but
    // one to 0 does not. A page that isn't in the stack is at end() and fails the first
    // comparison, so *page is valid below.
    const bool stopsInBetween = form != stack.end() && page < destination && destination < form;
    if (!data_.pricesAreStale() || !stopsInBetween)
        return true;

    // Deferred, so that the refused pop ends first.
    DispatchQueue::main().async(
        guarded(&navigation, [&navigation, page = *page] { navigation.popToViewController(page, true); }));
    return false;
}
