/*
 * Declares the function that fills a catalogue sheet with map pins and cards.
 */
#pragma once

class CatalogueSheet;

void showMapPinsAndCards(CatalogueSheet &sheet);
