/*
 * Sorts phones by the longer side of the screen, so rotation makes no difference. The tests build
 * on each other: a phone 700 points long passes the first two, but not the third.
 */
#include "UI/ViewUtilities/ScreenTraits.h"

#include "Platform/Foundation/Device.h"
#include "Platform/Views/UIScreen.h"

static bool isPhoneOfLength(double length)
{
    const QSizeF size = UIScreen::main().bounds().size();
    return !Device::isTablet() && std::max(size.width(), size.height()) >= length;
}

bool iPhone5ScreenOrLarger()
{
    return isPhoneOfLength(568);
}

bool iPhone6ScreenOrLarger()
{
    return isPhoneOfLength(667);
}

bool iPhone6PlusScreenOrLarger()
{
    return isPhoneOfLength(736);
}

bool respectLayoutDirection()
{
    return !Device::isTablet();
}
