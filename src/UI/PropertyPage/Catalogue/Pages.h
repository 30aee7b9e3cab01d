/*
 * Gives the catalogue its way to the property page's sample rows.
 */
#pragma once

class CatalogueSheet;

void showPropertyPageRows(CatalogueSheet &sheet);
