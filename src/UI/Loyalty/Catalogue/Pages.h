#pragma once

class CatalogueSheet;

void showLoyaltyMarks(CatalogueSheet &sheet);
