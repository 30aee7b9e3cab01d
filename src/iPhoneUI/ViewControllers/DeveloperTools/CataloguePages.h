/*
 * Describes a catalogue page as two texts and a filling function.
 */
#pragma once

#include "iPhoneUI/ViewControllers/DeveloperTools/CatalogueSheet.h"

struct CataloguePage
{
    QString title;
    QString summary;
    CatalogueSheet::Fill fill;
};

// In display order.
const std::vector<CataloguePage> &cataloguePages();
