/*
 * Installs the features into a fresh registry and returns their catalogue pages.
 */
#pragma once

#include "Shell/InstallFeatures.h"

inline std::vector<CataloguePage> allCataloguePages()
{
    FeatureRegistry features;
    installFeatures(features);
    return features.cataloguePages();
}
