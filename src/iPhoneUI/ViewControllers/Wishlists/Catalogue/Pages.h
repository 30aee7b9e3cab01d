#pragma once

class CatalogueSheet;

void showHearts(CatalogueSheet &sheet);
