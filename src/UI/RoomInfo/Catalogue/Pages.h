/*
 * Declares the entry point that adds the room controls' sample cards to a sheet.
 */
#pragma once

class CatalogueSheet;

void showRoomControls(CatalogueSheet &sheet);
