/*
 * Hands the application's registry a menu entry that opens the component catalogue, and the pages
 * the catalogue lists. A page is a title, a summary and a function that fills a CatalogueSheet;
 * here the functions are only stored, not called. The entry asks the registry for its pages when
 * it is opened, so the list and the entry are tied together only through that shared registry.
 */
#include "Core/Support/Identity/RequestIdentity.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

void installDeveloperTools(FeatureRegistry &app)
{
    // The closure keeps a reference to the registry, so the registry must outlive the entry.
    // Because it reads the pages when it runs, those registered below, after the entry itself, are
    // included. Outside development builds the entry is still registered, but isListed answers
    // false.
    app.addMenuEntry({.order = 10000,
                      .identifier = "components",
                      .title = "components"_tag,
                      .icon = "ricon-settings",
                      .make = [&app] { return componentList(app.cataloguePages()); },
                      .isListed = [] { return isDevelopmentBuild; }});

    // The pages are registered in alphabetical order of their titles; a new one goes in at its
    // place.
    app.addCataloguePage({"Badges", "Counts, pills, progress", showBadges});
    app.addCataloguePage({"Bars and overlays", "No internet, distances, more", showOverlays});
    app.addCataloguePage({"Brand", "Colours and type", showBrand});
    app.addCataloguePage({"Buttons", "Every style, switches, stacks", showButtons});
    app.addCataloguePage({"Constraints", "Compression, expanding cards, distributions", showConstraints});
    app.addCataloguePage({"Controls", "Buttons, switches, segments, progress", showControls});
    // This page switches servers and deletes stored data, so other builds don't register it at
    // all, whatever isListed says about the menu entry.
    if (isDevelopmentBuild)
        app.addCataloguePage({"Development", "Servers, stored data, texts, icons", showDevelopment});
    app.addCataloguePage({"Forms", "Counters, pickers, floating placeholders", showForms});
    app.addCataloguePage({"Gestures", "Taps, swipes, dragging, pinching", showGestures});
    app.addCataloguePage({"Hints", "Speech bubbles, slider tooltips", showHints});
    app.addCataloguePage({"Labels", "Titles, tags, expandable texts", showLabels});
    app.addCataloguePage({"Layers", "Shadows, animations, shapes", showLayers});
    app.addCataloguePage({"Lists", "Deleting, inserting, reordering", showLists});
    app.addCataloguePage({"Maps", "A map with annotations", showMaps});
    app.addCataloguePage({"Navigation", "Screens, sheets, alerts", showNavigation});
    app.addCataloguePage({"Panels", "Sheets, cards, popovers, web pages", showPanels});
    app.addCataloguePage({"Popups", "Popups, alerts, toasts", showPopups});
    app.addCataloguePage({"Property cards", "In results and wishlists", showPropertyCards});
    app.addCataloguePage({"Property texts", "Names, prices and guests", showPropertyTexts});
    app.addCataloguePage({"Receipts", "Items, discounts, totals", showReceipts});
    app.addCataloguePage({"Rows", "Ready-made rows and headers", showRows});
    app.addCataloguePage({"Scrolling", "Horizontal lists and pages", showScrolling});
    app.addCataloguePage({"Sections", "A segmented data source", showSections});
    app.addCataloguePage({"Texts", "Eight languages, prices, long names", showTexts});
    app.addCataloguePage({"Tiles", "Collection view layouts", showTiles});
    app.addCataloguePage({"Typing", "Text fields, search, notes, dates", showTyping});
    app.addCataloguePage({"Waiting", "Loading sheets and activity indicators", showWaiting});
}
