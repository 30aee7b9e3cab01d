/*
 * Declares the function that fills the catalogue's part on trips.
 */
#pragma once

class CatalogueSheet;

void showTrips(CatalogueSheet &sheet);
