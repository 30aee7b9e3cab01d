/*
 * Declares the function that adds the sample parts of a guide place to a catalogue sheet.
 */
#pragma once

class CatalogueSheet;

void showGuidePlaceParts(CatalogueSheet &sheet);
