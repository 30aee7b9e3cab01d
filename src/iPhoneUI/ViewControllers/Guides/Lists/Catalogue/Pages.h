/*
 * Declares the function that adds the guide list samples.
 */
#pragma once

class CatalogueSheet;

void showGuideLists(CatalogueSheet &sheet);
