/*
 * Offers sample rows of the instant reservation screen to a catalogue.
 */
#pragma once

class CatalogueSheet;

void showInstantReservationRows(CatalogueSheet &sheet);
