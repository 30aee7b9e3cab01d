#include "UI/Navigation/RZUI.h"

#include "Platform/Foundation/PluggedIn.h"

namespace {

class NoScreens : public RZUI
{
public:
    void hideModalScreens() override {}
    void openHomePage() override {}
    bool openScreen(const QString &) override { return false; }
    void present(const std::shared_ptr<UIViewController> &) override {}
    void openDestinationPicker(const QString &) override {}
    void openSearchResults(const std::shared_ptr<const Location> &, std::optional<HotelSortType>) override {}
    void reloadHotels() override {}
};

} // namespace

void RZUI::plugIn(std::shared_ptr<RZUI> ui)
{
    PluggedIn<RZUI, NoScreens>::set(std::move(ui));
}

RZUI &RZUI::shared()
{
    return PluggedIn<RZUI, NoScreens>::get();
}
