/*
 * Gathers the icons in one place so that screens share their glyphs, sizes and colours. Apart from
 * the keyboard image, which is loaded by name, they are drawn from glyphs on each call.
 */
#include "UI/Reviews/Controls/ReviewImages.h"

#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"

UIImage photoLibraryImage()
{
    return iconImage(IconGlyph::photo, 40, Qt::white);
}

UIImage largeCameraImage()
{
    return iconImage(IconGlyph::addPhoto, 120, resvanaGrayColor03());
}

UIImage smallCameraImage()
{
    return iconImage(IconGlyph::addPhoto, 72, resvanaGrayColor03());
}

UIImage upChevronImage()
{
    return iconImage(IconGlyph::upChevron, 26, Qt::black);
}

UIImage downChevronImage()
{
    return iconImage(IconGlyph::downChevron, 26, Qt::black);
}

UIImage dismissKeyboardImage()
{
    return UIImage::named("UIKeyboardDismiss");
}

UIImage disclosureIndicatorImage()
{
    // The chevron points right, so it is mirrored for right-to-left languages, where rows lead to
    // the left.
    return iconImage(IconGlyph::rightChevron, 12, resvanaGrayColor03()).flippedForRightToLeft();
}
