/*
 * Makes a new flow layout on each call, with zero minimum spacing so that neighbouring days can
 * touch.
 */
#include "iPhoneUI/ViewControllers/Calendar/Month/CalendarColumns.h"

#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"

std::shared_ptr<UICollectionViewFlowLayout> calendarCollectionViewFlowLayout()
{
    auto layout = std::make_shared<UICollectionViewFlowLayout>();
    layout->setMinimumInteritemSpacing(0);
    layout->setMinimumLineSpacing(0);
    return layout;
}
