#pragma once

#include <QString>

#include <memory>
#include <optional>

class Location;
class UIViewController;
enum class HotelSortType;

// Opens the screens that stand for themselves, wherever the traveller is: for links, notices, and screens that lead
// elsewhere. Phone and tablet have their own ways. Main thread.
class RZUI
{
public:
    virtual ~RZUI() = default;

    virtual void hideModalScreens() = 0;
    virtual void openHomePage() = 0;
    // One of those that the menu lists, or the tabs: "home", "my-resvanas" ... False when there is none.
    virtual bool openScreen(const QString &identifier) = 0;
    // Over whatever is seen, in a navigation of its own.
    virtual void present(const std::shared_ptr<UIViewController> &screen) = 0;

    virtual void openDestinationPicker(const QString &text) = 0;
    // Searches there, for the dates and guests of the stay that is being reserved.
    virtual void openSearchResults(const std::shared_ptr<const Location> &place,
                                   std::optional<HotelSortType> order = {}) = 0;
    // Prices or the user have changed, and with them what a search finds.
    virtual void reloadHotels() = 0;

    // The application plugs itself in at its start, and nothing at its end.
    static void plugIn(std::shared_ptr<RZUI> ui);
    static RZUI &shared();
};
