#pragma once

#include <QString>

#include <memory>
#include <optional>

class Location;
class UIViewController;
enum class HotelSortType;

// Opens top-level screens from anywhere: for links, notifications and cross-feature navigation. Phone and tablet have
// separate implementations. Main thread only.
class RZUI
{
public:
    virtual ~RZUI() = default;

    virtual void hideModalScreens() = 0;
    virtual void openHomePage() = 0;
    // Opens a menu entry or tab: "home", "my-resvanas" ... Returns false if the identifier is unknown.
    virtual bool openScreen(const QString &identifier) = 0;
    // Presents over the visible screen, in its own navigation controller.
    virtual void present(const std::shared_ptr<UIViewController> &screen) = 0;

    virtual void openDestinationPicker(const QString &text) = 0;
    // Searches the location with the current stay's dates and guests.
    virtual void openSearchResults(const std::shared_ptr<const Location> &place,
                                   std::optional<HotelSortType> order = {}) = 0;
    // Call when a change of prices or user invalidates the search results.
    virtual void reloadHotels() = 0;

    // The application sets this at launch and resets it to null on exit.
    static void plugIn(std::shared_ptr<RZUI> ui);
    static RZUI &shared();
};
