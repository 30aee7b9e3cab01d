/*
 * Declares the function that adds the room samples to a sheet.
 */
#pragma once

class CatalogueSheet;

void showRoomViews(CatalogueSheet &sheet);
