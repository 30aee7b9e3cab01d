#pragma once

#include "Core/Support/Lifecycle.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/TopLevelScreen.h"

class CatalogueSheet;
class UIBarButtonItem;

// A child controller of the start screen, as tall as its constraints require.
struct StartScreenPart
{
    int order;          // from the top, in steps of 100
    ScreenFactory make; // returns null to leave the part out
};

// A button in the start screen's navigation bar, on phones.
struct StartScreenButton
{
    int order; // from the trailing edge, in steps of 100
    std::function<std::shared_ptr<UIBarButtonItem>(UIViewController &screen)> make;
    std::function<bool()> isShown;
    QStringList changes; // the notifications after which `isShown` is evaluated again
};

struct CataloguePage
{
    QString title;
    QString summary;
    void (*fill)(CatalogueSheet &sheet);
};

// Everything that features add to the application. Each feature has an Install.cpp with one function,
// `void install<Module>(FeatureRegistry &app)`, and one line in Shell/CMakeLists.txt; a module in Core takes a
// `Lifecycle &` instead. That function only registers: it runs before launch, so any work belongs in a hook.
class FeatureRegistry : public Lifecycle
{
public:
    template <class Route>
    void route(RouteHandler<Route> handler, RouteDevices devices = RouteDevices::All)
    {
        keep(provideRoute<Route>(std::move(handler), devices));
    }
    void addMenuEntry(TopLevelScreen entry);
    void addStartScreenPart(StartScreenPart part);
    void addStartScreenButton(StartScreenButton button);
    void addCataloguePage(CataloguePage page);

    // The listed entries, the parts and the buttons by their order, the pages by title.
    std::vector<TopLevelScreen> menuEntries() const;
    const std::vector<StartScreenPart> &startScreenParts() const { return startScreenParts_; }
    const std::vector<StartScreenButton> &startScreenButtons() const { return startScreenButtons_; }
    const std::vector<CataloguePage> &cataloguePages() const { return cataloguePages_; }

private:
    std::vector<TopLevelScreen> menuEntries_;
    std::vector<StartScreenPart> startScreenParts_;
    std::vector<StartScreenButton> startScreenButtons_;
    std::vector<CataloguePage> cataloguePages_;
};
