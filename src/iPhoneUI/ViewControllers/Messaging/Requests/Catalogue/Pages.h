/*
 * Declares the function that adds the property request examples to a catalogue sheet.
 */
#pragma once

class CatalogueSheet;

void showPropertyRequests(CatalogueSheet &sheet);
