/*
 * Declares the catalogue page for the user's reviews.
 */
#pragma once

class CatalogueSheet;

void showMyReviews(CatalogueSheet &sheet);
