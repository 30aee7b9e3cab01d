/*
 * Passes searches and reloads to the root navigation that plugIn() has set, with NoScreens as the
 * fallback type. The two search methods open their routes from the visible screen, so the outcome
 * depends on what is on top at that moment. shared() and plugIn() must name the same PluggedIn
 * type, or one wouldn't see what the other stored.
 */
#include "UI/Navigation/RZUI.h"

#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Navigation/StartSearch.h"
#include "UI/Presentation/VisibleViewController.h"

namespace {

// Both callbacks run at once, before the call returns, so a caller that continues in them isn't
// left waiting.
class NoScreens : public RZUI
{
public:
    void closeScreens(std::function<void()> next) override { next(); }
    void closeHiddenScreens() override {}
    void closeModalScreens(const std::function<void()> &closed) override { closed(); }
    void openHomePage() override {}
    bool openScreen(const QString &) override { return false; }
    void present(const std::shared_ptr<UIViewController> &) override {}
    void replaceHomePage(const std::shared_ptr<UIViewController> &) override {}
    std::shared_ptr<UIViewController> visibleScreen() const override
    {
        // Reads the windows directly, so a screen can be found even with no navigation plugged in.
        const auto windows = UIApplication::shared().windows();
        return windows.empty() ? nullptr : visibleViewController(windows.front()->rootViewController());
    }
    std::shared_ptr<UIViewController> homePage() const override { return nullptr; }
    bool isUserBusy() const override { return false; }
    StartSearch *startSearch() const override { return nullptr; }
};

} // namespace

bool RZUI::openDestinationPicker(const QString &text)
{
    const auto from = visibleScreen();
    // Without a visible screen this is false and no handler is looked up.
    return from && open(*from, DestinationPickerRoute{text});
}

bool RZUI::openSearchResults(const std::shared_ptr<const Location> &place, std::optional<HotelSortType> order)
{
    const auto from = visibleScreen();
    return from && open(*from, SearchLocationRoute{place, order});
}

void RZUI::reloadHotels()
{
    if (StartSearch *form = startSearch())
        form->updateStartupPage();
}

void RZUI::plugIn(std::shared_ptr<RZUI> ui)
{
    PluggedIn<RZUI, NoScreens>::set(std::move(ui));
}

RZUI &RZUI::shared()
{
    return PluggedIn<RZUI, NoScreens>::get();
}
