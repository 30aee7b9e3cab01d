/*
 * Declares the function that builds the deals page for registration.
 */
#pragma once

class CatalogueSheet;

void showDeals(CatalogueSheet &sheet);
