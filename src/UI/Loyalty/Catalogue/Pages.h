/*
 * Each function fills the given sheet with one page of loyalty samples.
 */
#pragma once

class CatalogueSheet;

void showLoyaltyMarks(CatalogueSheet &sheet);
void showLoyaltyBenefits(CatalogueSheet &sheet);
void showLoyaltyBanners(CatalogueSheet &sheet);
