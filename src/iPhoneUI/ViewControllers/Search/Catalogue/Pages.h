/*
 * Offers functions that fill a catalogue sheet with samples from search.
 */
#pragma once

class CatalogueSheet;

void showSearchForm(CatalogueSheet &sheet);
void showSearchParts(CatalogueSheet &sheet);
