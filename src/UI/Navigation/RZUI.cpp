#include "UI/Navigation/RZUI.h"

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

std::shared_ptr<RZUI> &running()
{
    static auto *ui = new std::shared_ptr<RZUI>(std::make_shared<NoScreens>());
    return *ui;
}

} // namespace

void RZUI::plugIn(std::shared_ptr<RZUI> ui)
{
    running() = ui ? std::move(ui) : std::make_shared<NoScreens>();
}

RZUI &RZUI::shared()
{
    return *running();
}
