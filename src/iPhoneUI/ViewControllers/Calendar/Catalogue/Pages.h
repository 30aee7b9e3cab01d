/*
 * Declares the function that adds the calendar samples to a catalogue sheet.
 */
#pragma once

class CatalogueSheet;

void showCalendar(CatalogueSheet &sheet);
