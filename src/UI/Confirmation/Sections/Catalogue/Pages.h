/*
 * Lets a catalogue sheet be filled with the confirmation's parts.
 */
#pragma once

class CatalogueSheet;

void showConfirmationParts(CatalogueSheet &sheet);
