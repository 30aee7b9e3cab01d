/*
 * Declares the functions that fill a catalogue sheet with sample results views.
 */
#pragma once

class CatalogueSheet;

void showResults(CatalogueSheet &sheet);
void showResultsList(CatalogueSheet &sheet);
