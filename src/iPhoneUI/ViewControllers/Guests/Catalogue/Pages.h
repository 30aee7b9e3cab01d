/*
 * Lets the installer register the guest page without including the views it shows.
 */
#pragma once

class CatalogueSheet;

void showGuests(CatalogueSheet &sheet);
