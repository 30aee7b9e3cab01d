#pragma once

class CatalogueSheet;

void showProfileFields(CatalogueSheet &sheet);
