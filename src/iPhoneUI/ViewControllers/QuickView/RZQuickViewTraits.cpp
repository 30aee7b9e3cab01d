/*
 * Picks the measures by screen size, testing the larger size first because it passes both tests.
 */
#include "iPhoneUI/ViewControllers/QuickView/RZQuickViewTraits.h"

#include "UI/ViewUtilities/ScreenTraits.h"

RZQuickViewTraits RZQuickViewTraits::current()
{
    if (iPhone6ScreenOrLarger())
        return {316, 6, {118, 157}, 55};
    if (iPhone5ScreenOrLarger())
        return {222, 4, {83, 110}, 44};
    return {158, 2, {118, 157}, 44};
}
