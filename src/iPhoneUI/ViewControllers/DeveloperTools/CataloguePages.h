#pragma once

#include "iPhoneUI/ViewControllers/DeveloperTools/CatalogueSheet.h"

struct CataloguePage
{
    QString title;
    QString summary;
    CatalogueSheet::Fill fill;
};

// In the order in which the catalogue lists them.
const std::vector<CataloguePage> &cataloguePages();
