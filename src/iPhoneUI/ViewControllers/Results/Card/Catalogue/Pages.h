/*
 * Shares the result cards page and its sample property with the catalogue.
 */
#pragma once

#include <memory>

class CatalogueSheet;
class Hotel;

// A sample property.
std::shared_ptr<Hotel> grandHotel();

void showResultCards(CatalogueSheet &sheet);
