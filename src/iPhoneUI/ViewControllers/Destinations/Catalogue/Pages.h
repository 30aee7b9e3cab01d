/*
 * Declares the functions that fill a catalogue sheet with samples.
 */
#pragma once

class CatalogueSheet;

void showDestinations(CatalogueSheet &sheet);
void showPlaces(CatalogueSheet &sheet);
