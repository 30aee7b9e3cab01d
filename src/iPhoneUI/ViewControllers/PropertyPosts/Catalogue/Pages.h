/*
 * Declares the function that fills the catalogue's property posts page.
 */
#pragma once

class CatalogueSheet;

void showPropertyPosts(CatalogueSheet &sheet);
