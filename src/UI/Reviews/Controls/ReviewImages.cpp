#include "UI/Reviews/Controls/ReviewImages.h"

#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static UIImage imageOfGlyph(char16_t glyph, double size, const QColor &color)
{
    return imageFromIcon(*labelWithCustomFont(resvanaFontWithSize(size), QChar(glyph), color));
}

UIImage photoLibraryImage()
{
    return imageOfGlyph(0xB044, 40, Qt::white);
}

UIImage largeCameraImage()
{
    return imageOfGlyph(0xB332, 120, resvanaGrayColor03());
}

UIImage smallCameraImage()
{
    return imageOfGlyph(0xB332, 72, resvanaGrayColor03());
}

UIImage upChevronImage()
{
    return imageOfGlyph(0xB322, 26, Qt::black);
}

UIImage downChevronImage()
{
    return imageOfGlyph(0xB323, 26, Qt::black);
}

UIImage dismissKeyboardImage()
{
    return UIImage::named("UIKeyboardDismiss");
}

UIImage disclosureIndicatorImage()
{
    return imageOfGlyph(0xB09D, 12, resvanaGrayColor03()).flippedForRightToLeft();
}
