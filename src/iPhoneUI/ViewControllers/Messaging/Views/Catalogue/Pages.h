/*
 * Declares the functions that fill catalogue sheets with sample messaging views.
 */
#pragma once

class CatalogueSheet;

void showConversation(CatalogueSheet &sheet);
void showMessageCards(CatalogueSheet &sheet);
void showMessageInput(CatalogueSheet &sheet);
