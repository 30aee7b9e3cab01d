/*
 * Declares the functions that fill the catalogue's pages. They share one signature, so any of them
 * can be passed to a CatalogueSheet as its content, as the navigation page does with its own.
 */
#pragma once

// A forward declaration is enough for references and keeps the header light. Files that define a
// page include the full class themselves.
class CatalogueSheet;

// The pages for the components of Platform and UI. A feature's pages are in its own folder.
void showBadges(CatalogueSheet &sheet);
void showBrand(CatalogueSheet &sheet);
void showButtons(CatalogueSheet &sheet);
void showConstraints(CatalogueSheet &sheet);
void showControls(CatalogueSheet &sheet);
void showDevelopment(CatalogueSheet &sheet);
void showForms(CatalogueSheet &sheet);
void showGestures(CatalogueSheet &sheet);
void showHints(CatalogueSheet &sheet);
void showLabels(CatalogueSheet &sheet);
void showLayers(CatalogueSheet &sheet);
void showLists(CatalogueSheet &sheet);
void showMaps(CatalogueSheet &sheet);
void showNavigation(CatalogueSheet &sheet);
void showOverlays(CatalogueSheet &sheet);
void showPanels(CatalogueSheet &sheet);
void showPopups(CatalogueSheet &sheet);
void showPropertyCards(CatalogueSheet &sheet);
void showPropertyTexts(CatalogueSheet &sheet);
void showReceipts(CatalogueSheet &sheet);
void showRows(CatalogueSheet &sheet);
void showScrolling(CatalogueSheet &sheet);
void showSections(CatalogueSheet &sheet);
void showTexts(CatalogueSheet &sheet);
void showTiles(CatalogueSheet &sheet);
void showTyping(CatalogueSheet &sheet);
void showWaiting(CatalogueSheet &sheet);
