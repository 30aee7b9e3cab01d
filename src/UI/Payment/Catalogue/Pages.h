/*
 * Declares the functions that fill a catalogue sheet with payment samples.
 */
#pragma once

class CatalogueSheet;

void showCardControls(CatalogueSheet &sheet);
void showPaymentMethods(CatalogueSheet &sheet);
void showPaymentSchedules(CatalogueSheet &sheet);
