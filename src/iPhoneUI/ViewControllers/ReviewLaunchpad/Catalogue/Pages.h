/*
 * Declares the function that fills a catalogue sheet with rating views.
 */
#pragma once

class CatalogueSheet;

void showRatingViews(CatalogueSheet &sheet);
