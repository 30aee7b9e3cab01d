#pragma once

#include <QString>

#include <functional>
#include <memory>
#include <optional>

class Location;
class StartSearch;
class UIViewController;
enum class HotelSortType;

// The root navigation, which differs between phone and tablet. A new destination gets a route, not a method here; see
// RZUIOpener. Main thread only.
class RZUI
{
public:
    virtual ~RZUI() = default;

    // The way in for links, quick actions, stored searches and some notifications: closes all screens, and calls `next`
    // when they are gone. Change the stay and open the new screen only there, because a closing screen may still write
    // to the stay.
    virtual void closeScreens(std::function<void()> next) = 0;

    // For a stored search that is continued where the user chose it: closes what they can't see, as on the phone's
    // other tabs, before the stay changes.
    virtual void closeHiddenScreens() = 0;

    // These close screens too. Each screen that is closed gets its cancelled() call; see CancellableScreen.
    void hideModalScreens()
    {
        closeModalScreens([] {});
    }
    // Calls `closed` after the last dismissal, which may have to wait for a running transition.
    virtual void closeModalScreens(const std::function<void()> &closed) = 0;
    virtual void openHomePage() = 0;
    // Opens a menu entry or tab, such as "home" or "my-resvanas". Returns false for an unknown identifier.
    virtual bool openScreen(const QString &identifier) = 0;
    // Presents the screen in its own navigation controller, over the visible screen.
    virtual void present(const std::shared_ptr<UIViewController> &screen) = 0;

    // Shows the screen in the start screen's place. Null restores the start screen, and so does openHomePage().
    virtual void replaceHomePage(const std::shared_ptr<UIViewController> &screen) = 0;

    // All null before launch. The home page is the start screen, also while another screen takes its place.
    virtual std::shared_ptr<UIViewController> visibleScreen() const = 0;
    virtual std::shared_ptr<UIViewController> homePage() const = 0;
    // Whether a sheet, a popover or a reservation form is open, in which the user may be writing.
    virtual bool isUserBusy() const = 0;
    virtual StartSearch *startSearch() const = 0;

    bool openDestinationPicker(const QString &text);
    bool openSearchResults(const std::shared_ptr<const Location> &place, std::optional<HotelSortType> order = {});
    // Call when a change of prices or of the user makes search results stale.
    void reloadHotels();

    static void plugIn(std::shared_ptr<RZUI> ui);
    static RZUI &shared();
};
