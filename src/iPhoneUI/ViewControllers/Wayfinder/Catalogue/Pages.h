/*
 * Declares the function that fills a catalogue sheet with route planning.
 */
#pragma once

class CatalogueSheet;

void showRoutePlanning(CatalogueSheet &sheet);
