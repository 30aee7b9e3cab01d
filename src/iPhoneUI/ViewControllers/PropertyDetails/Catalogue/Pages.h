/*
 * Declares the function that fills the catalogue's business travel page.
 */
#pragma once

class CatalogueSheet;

void showBusinessTravelRows(CatalogueSheet &sheet);
