#pragma once

// What the catalogue tries out. The application object follows it.
struct CatalogueSettings
{
    static inline bool isRightToLeft = false;
};
