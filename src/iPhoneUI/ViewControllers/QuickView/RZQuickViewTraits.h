#pragma once

#include <QSizeF>

// The quick view's measures for this phone.
struct RZQuickViewTraits
{
    static RZQuickViewTraits current();

    double galleryViewHeight;
    int numberOfPicturesInAScreen;
    QSizeF portraitPictureSize;
    double actionSheetButtonHeight;

    // How far above its centred position the card hides the arrow, shows the menu, and rests with the menu.
    static constexpr double arrowLift = 10, menuLift = 20, restingLift = 35;
};
