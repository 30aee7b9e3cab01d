/*
 * Keeps the catalogue's pages in one macro table and expands it twice: first into a declaration of
 * each page's fill function, then into the entries of a vector. Because both expansions read the
 * same table, a listed page cannot lack its declaration, and the order of the table is the order
 * of the vector. The vector is built on the first call to cataloguePages and shared by later
 * calls. The fill functions are merely stored here; they run when somebody opens the page.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/CataloguePages.h"

// To add a page, write `void showIt(CatalogueSheet &)` in a file of its own and name it here.
#define CATALOGUE_PAGES(page)                                                                                          \
    page(showBrand, "Brand", "Colours and type") page(showButtons, "Buttons", "Every style, switches, stacks") page(   \
        showLabels, "Labels", "Titles, tags, texts that open") page(showBadges, "Badges", "Counts, pills, progress")   \
        page(showHints, "Hints", "Speech bubbles, values of sliders") page(                                            \
            showPropertyCards, "Property cards", "In results and wishlists") page(showResultCards, "Result cards",     \
                                                                                  "Prices, scores, urgency, badges")   \
            page(showResults, "Results", "What stands between properties") page(                                       \
                showResultsList, "Results list", "Filter by name, waiting, failures") page(showReceipts, "Receipts",   \
                                                                                           "Items, discounts, totals") \
                page(showOverlays, "Bars and overlays", "No internet, distances, more") page(                          \
                    showTiles, "Tiles", "Photos, pages, piles") page(showPropertyTexts, "Property texts",              \
                                                                     "Names, prices and guests")                       \
                    page(showLayers, "Layers", "Looks, movement and shapes") page(                                     \
                        showGestures, "Gestures",                                                                      \
                        "Taps, swipes, carrying and pinching") page(showScrolling, "Scrolling", "Shelves and pages")   \
                        page(showControls, "Controls", "Buttons, switches, segments, progress")                        \
                            page(showLists, "Lists", "Rows that go, come and trade places") page(                      \
                                showRows, "Rows", "Ready-made rows and headers")                                       \
                                page(showSections, "Sections", "Rows of which one kind is shown") page(                \
                                    showGuests, "Guests", "Rooms, adults, children and their ages")                    \
                                    page(showSearchForm, "Search form", "Where, when, who and what for") page(         \
                                        showTyping, "Typing", "Fields, searches, notes, dates")                        \
                                        page(showForms, "Forms", "Counters, wheels, placeholders that rise") page(     \
                                            showCalendar, "Calendar", "Days, dates and months")                        \
                                            page(showPlaces, "Places", "Where this device is, where to go") page(      \
                                                showDestinations, "Destinations", "Suggestions, recent searches")      \
                                                page(showMaps, "Maps", "Land, cities, pins and what they say") page(   \
                                                    showTexts, "Texts", "Eight languages, prices, long names")         \
                                                    page(showConstraints, "Constraints",                               \
                                                         "Rows that give way, cards that open")                        \
                                                        page(showNavigation, "Navigation", "Screens, sheets, alerts")  \
                                                            page(showPopups, "Popups", "Popups, alerts, toasts")       \
                                                                page(showPanels, "Panels",                             \
                                                                     "Sheets, cards, popovers, web pages")             \
                                                                    page(showWaiting, "Waiting",                       \
                                                                         "Loading sheets and what moves on them")

// Takes three arguments although it uses one, because the table hands the same three to whichever
// macro it is given. The entry for Brand becomes `void showBrand(CatalogueSheet &sheet);`. The
// semicolon belongs here since the table puts no separator between entries.
#define DECLARE(fill, title, summary) void fill(CatalogueSheet &sheet);
// The entry for Brand becomes `{QStringLiteral("Brand"), QStringLiteral("Colours and type"),
// showBrand},`. The order must match the fields of CataloguePage: title and summary are both
// strings, so swapping them would still compile. QStringLiteral accepts only string literals,
// which rules out variables in the table. The comma after the last entry is allowed in a braced
// list.
#define LIST(fill, title, summary) {QStringLiteral(title), QStringLiteral(summary), fill},

// Must come before cataloguePages, which needs the names declared to store the functions. These
// are ordinary global functions, so each definition has to stay outside anonymous namespaces and
// must not be static. A page that is listed but never defined compiles here and fails at link
// time.
CATALOGUE_PAGES(DECLARE)

const std::vector<CataloguePage> &cataloguePages()
{
    // A local static is initialised once, on first use, even if several threads arrive together.
    // It therefore does not depend on the order in which globals of other source files are set up.
    static const std::vector<CataloguePage> pages = {CATALOGUE_PAGES(LIST)};
    return pages;
}
