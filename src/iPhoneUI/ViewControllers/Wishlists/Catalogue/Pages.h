/*
 * Declares the functions that fill the wishlist pages of the catalogue.
 */
#pragma once

class CatalogueSheet;

void showHearts(CatalogueSheet &sheet);
void showWishlistRows(CatalogueSheet &sheet);
