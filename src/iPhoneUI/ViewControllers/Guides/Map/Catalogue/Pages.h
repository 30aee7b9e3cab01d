#pragma once

class CatalogueSheet;

void showGuideMapParts(CatalogueSheet &sheet);
