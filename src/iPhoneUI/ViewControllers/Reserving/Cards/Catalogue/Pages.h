/*
 * Lets the installer of the card screens register the new-card page.
 */
#pragma once

class CatalogueSheet;

void showNewCardScreen(CatalogueSheet &sheet);
