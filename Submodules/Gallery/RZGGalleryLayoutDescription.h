#pragma once

#include <QSizeF>

// How a gallery lays out its items.
struct RZGGalleryLayoutDescription
{
    int numberOfColumns = 0; // of a grid
    QSizeF size = {0, 0};    // set by the gallery

    // The square item of a grid that has this spacing between and around its columns.
    QSizeF thumbnailSize(double spacing) const;

    friend bool operator==(const RZGGalleryLayoutDescription &, const RZGGalleryLayoutDescription &) = default;
};
