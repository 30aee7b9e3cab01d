/*
 * Declares the function that fills a catalogue sheet with the photo screens and views.
 */
#pragma once

class CatalogueSheet;

void showPhotoReviews(CatalogueSheet &sheet);
