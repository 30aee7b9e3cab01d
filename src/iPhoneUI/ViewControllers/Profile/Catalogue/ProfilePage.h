/*
 * Lets code put the profile views on a catalogue sheet, needing only a forward declaration.
 */
#pragma once

class CatalogueSheet;

void showProfileViews(CatalogueSheet &sheet);
