/*
 * Declares the function that fills the catalogue's stay summary page.
 */
#pragma once

class CatalogueSheet;

void showStaySummary(CatalogueSheet &sheet);
