/*
 * Opens screens through factories held in one shared struct, so that callers needn't know the
 * screens' classes. Each function passes its arguments to a factory and pushes the result, except
 * that rooms-only availability is presented modally.
 */
#include "UI/Navigation/FeatureScreens.h"

#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/ResvanaNavigationController.h"

FeatureScreens &FeatureScreens::shared()
{
    static FeatureScreens screens;
    return screens;
}

// Checks the factory first, since calling an empty std::function throws. The factory may return
// null too, and then nothing is pushed. The result of the push isn't checked, so a returned screen
// doesn't prove that it is showing.
template <class Maker, class... What>
static FeatureScreens::Screen push(UIViewController &from, const Maker &make, const What &...what)
{
    const auto screen = make ? make(what...) : nullptr;
    if (screen)
        safePushViewController(from, screen, true);
    return screen;
}

std::shared_ptr<UIViewController> showHotel(UIViewController &from, const std::shared_ptr<Hotel> &hotel,
                                            const QString &reason, std::optional<int> listType)
{
    return push(from, FeatureScreens::shared().hotel, hotel, reason, listType);
}

std::shared_ptr<UIViewController> showHotelWithID(UIViewController &from, qint64 hotelID)
{
    return push(from, FeatureScreens::shared().hotelWithID, hotelID);
}

std::shared_ptr<UIViewController> showReviews(UIViewController &from, const std::shared_ptr<Hotel> &hotel,
                                              const HotelReviewSelection &upTo)
{
    return push(from, FeatureScreens::shared().reviews, hotel, upTo);
}

std::shared_ptr<UIViewController> showAvailability(UIViewController &from, const std::shared_ptr<Resvana> &stay,
                                                   bool asRoomsOnlyModal)
{
    const auto &make = FeatureScreens::shared().availability;
    if (!asRoomsOnlyModal)
        return push(from, make, stay, false);
    // The screen gets its own navigation controller, as it is presented outside the caller's
    // stack. The caller receives the inner screen, not that controller.
    const auto screen = make ? make(stay, true) : nullptr;
    if (screen)
        from.presentViewController(std::make_shared<ResvanaNavigationController>(screen), true);
    return screen;
}
