#pragma once

// The catalogue's preview settings, which the application object applies.
struct CatalogueSettings
{
    static inline bool isRightToLeft = false;
};
