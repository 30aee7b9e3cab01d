/*
 * Declares the function that adds the room details page to a catalogue sheet.
 */
#pragma once

class CatalogueSheet;

void showRoomDetailsCell(CatalogueSheet &sheet);
