#include "UI/Reviews/Controls/ReviewImages.h"

#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"

UIImage photoLibraryImage()
{
    return iconImage(QChar(0xB044), 40, Qt::white);
}

UIImage largeCameraImage()
{
    return iconImage(QChar(0xB332), 120, resvanaGrayColor03());
}

UIImage smallCameraImage()
{
    return iconImage(QChar(0xB332), 72, resvanaGrayColor03());
}

UIImage upChevronImage()
{
    return iconImage(QChar(0xB322), 26, Qt::black);
}

UIImage downChevronImage()
{
    return iconImage(QChar(0xB323), 26, Qt::black);
}

UIImage dismissKeyboardImage()
{
    return UIImage::named("UIKeyboardDismiss");
}

UIImage disclosureIndicatorImage()
{
    return iconImage(QChar(0xB09D), 12, resvanaGrayColor03()).flippedForRightToLeft();
}
