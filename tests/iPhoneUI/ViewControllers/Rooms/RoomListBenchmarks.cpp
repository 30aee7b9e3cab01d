/*
 * Times two actions on a room list with a hundred offers: opening it, and changing the number of
 * rooms in a row. Both use the same phone-sized window, whose property is chosen before any list
 * is created. Each measurement forces the layout at once, because it would otherwise fall outside
 * the measured time.
 */
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Rooms/PropertyWithOffers.h"
#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/FrameTimes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Rooms/HotelAvailabilityViewController.h"

namespace {

RZRoomBlocks hundredOffers()
{
    RZRoomBlocks rooms;
    for (int number = 0; number < 100; ++number) {
        // The prices are totals for one, two and three rooms. The first runs from 100 to 199, so
        // it stays below the 300 for two.
        RZRoomBlock room = namedOffer(qPrintable(QString("Double Room %1").arg(number)), {100.0 + number, 300, 450});
        room.refundable = number % 2 == 0;
        room.surface = 20 + number;
        room.roomFacilities = {{"Balcony", "balcony"}, {"Free WiFi", "wifi"}, {"Private bathroom", "bath"}};
        rooms.push_back(std::make_shared<RZRoomBlock>(room));
    }
    return rooms;
}

struct PhoneWithOffers
{
    PhoneWithOffers()
    {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
        chooseProperty(hundredOffers());
        UIScreen::main().resize({375, 667}, 2);
        window = std::make_shared<UIWindow>();
        window->setRootViewController(navigation);
        window->makeKeyAndVisible();
    }

    void openList() const
    {
        navigation->pushViewController(std::make_shared<HotelAvailabilityViewController>(AvailabilityRoute()), false);
        window->layoutIfNeeded();
    }

    // Gives the first match in the tree, so "Add a room" means the button of the topmost offer.
    // The name must exist, as the result is used without a check, and a view that is no button
    // makes the cast throw.
    UIButton &buttonNamed(const QString &name) const
    {
        const auto views = accessibleDescendants(*window);
        const auto isNamed = [&](const auto &view) { return view->accessibilityLabel().startsWith(name); };
        return dynamic_cast<UIButton &>(**std::ranges::find_if(views, isNamed));
    }

    const std::shared_ptr<ResvanaNavigationController> navigation =
        std::make_shared<ResvanaNavigationController>(std::make_shared<UIViewController>());
    std::shared_ptr<UIWindow> window;
};

// Budget: 16 ms.
void openRoomList(benchmark::State &state)
{
    const PhoneWithOffers phone;
    FrameTimes frames;
    for (auto _ : state) {
        frames.measure([&] { phone.openList(); });
        // Not measured. It brings the stack back to its root, so each round opens the list from
        // the same state.
        phone.navigation->popViewController(false);
    }
    frames.report(state);
}
BENCHMARK(openRoomList)->Iterations(200)->Unit(benchmark::kMillisecond);

// Budget: 2 ms.
void changeRoomCount(benchmark::State &state)
{
    const PhoneWithOffers phone;
    phone.openList();
    UIButton *next = &phone.buttonNamed("Add a room"), *other = &phone.buttonNamed("Remove a room");
    FrameTimes frames;
    for (auto _ : state) {
        frames.measure([&] {
            next->sendActions(TouchUpInside);
            phone.window->layoutIfNeeded();
        });
        // Adding and removing take turns, so the count moves between 0 and 1 and never reaches the
        // limit of the offer.
        std::swap(next, other);
    }
    frames.report(state);
}
BENCHMARK(changeRoomCount)->Iterations(1000)->Unit(benchmark::kMillisecond);

} // namespace
