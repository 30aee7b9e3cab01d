/*
 * Declares the function that fills a catalogue sheet with samples of the review form.
 */
#pragma once

class CatalogueSheet;

void showReviewForm(CatalogueSheet &sheet);
