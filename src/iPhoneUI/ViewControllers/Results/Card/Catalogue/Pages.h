#pragma once

class CatalogueSheet;

void showResultCards(CatalogueSheet &sheet);
