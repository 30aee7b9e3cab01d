/*
 * Declares the function that fills a catalogue sheet with sample review views.
 */
#pragma once

class CatalogueSheet;

void showReviewViews(CatalogueSheet &sheet);
