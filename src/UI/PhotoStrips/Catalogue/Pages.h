/*
 * Declares the function that adds the photo strip samples to a catalogue sheet.
 */
#pragma once

class CatalogueSheet;

void showPhotoStrips(CatalogueSheet &sheet);
