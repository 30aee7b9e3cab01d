#include "Core/Support/Identity/RequestIdentity.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

void installDeveloperTools(FeatureRegistry &app)
{
    app.addMenuEntry({.order = 10000,
                      .identifier = "components",
                      .title = "components"_tag,
                      .icon = "ricon-settings",
                      .make = [&app] { return componentList(app.cataloguePages()); },
                      .isListed = [] { return isDevelopmentBuild; }});

    app.addCataloguePage({"Badges", "Counts, pills, progress", showBadges});
    app.addCataloguePage({"Bars and overlays", "No internet, distances, more", showOverlays});
    app.addCataloguePage({"Brand", "Colours and type", showBrand});
    app.addCataloguePage({"Buttons", "Every style, switches, stacks", showButtons});
    app.addCataloguePage({"Constraints", "Rows that give way, cards that open", showConstraints});
    app.addCataloguePage({"Controls", "Buttons, switches, segments, progress", showControls});
    app.addCataloguePage({"Forms", "Counters, wheels, placeholders that rise", showForms});
    app.addCataloguePage({"Gestures", "Taps, swipes, carrying and pinching", showGestures});
    app.addCataloguePage({"Hints", "Speech bubbles, values of sliders", showHints});
    app.addCataloguePage({"Labels", "Titles, tags, texts that open", showLabels});
    app.addCataloguePage({"Layers", "Looks, movement and shapes", showLayers});
    app.addCataloguePage({"Lists", "Rows that go, come and trade places", showLists});
    app.addCataloguePage({"Maps", "Land, cities, pins and what they say", showMaps});
    app.addCataloguePage({"Navigation", "Screens, sheets, alerts", showNavigation});
    app.addCataloguePage({"Panels", "Sheets, cards, popovers, web pages", showPanels});
    app.addCataloguePage({"Popups", "Popups, alerts, toasts", showPopups});
    app.addCataloguePage({"Property cards", "In results and wishlists", showPropertyCards});
    app.addCataloguePage({"Property texts", "Names, prices and guests", showPropertyTexts});
    app.addCataloguePage({"Receipts", "Items, discounts, totals", showReceipts});
    app.addCataloguePage({"Rows", "Ready-made rows and headers", showRows});
    app.addCataloguePage({"Scrolling", "Shelves and pages", showScrolling});
    app.addCataloguePage({"Sections", "Rows of which one kind is shown", showSections});
    app.addCataloguePage({"Texts", "Eight languages, prices, long names", showTexts});
    app.addCataloguePage({"Tiles", "Photos, pages, piles", showTiles});
    app.addCataloguePage({"Typing", "Fields, searches, notes, dates", showTyping});
    app.addCataloguePage({"Waiting", "Loading sheets and what moves on them", showWaiting});
}
