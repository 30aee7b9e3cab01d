/*
 * Declares the function that fills a catalogue sheet with narrow rows.
 */
#pragma once

class CatalogueSheet;

void showNarrowResultRows(CatalogueSheet &sheet);
