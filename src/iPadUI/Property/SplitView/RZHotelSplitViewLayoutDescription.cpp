/*
 * Keeps a pair of offsets for each layout type and writes the current type's pair to the two
 * leading constraints, which must be set before a described type is applied.
 */
#include "iPadUI/Property/SplitView/RZHotelSplitViewLayoutDescription.h"

#include "Platform/Layout/NSLayoutConstraint.h"

void RZHotelSplitViewComposedLayoutDescription::setLayoutDescription(
    const RZHotelSplitViewLayoutDescription &description, LayoutType type)
{
    layouts_[type] = description;
    // The current layout's new offsets take effect at once.
    if (type == layoutType_)
        setLayoutType(type);
}

void RZHotelSplitViewComposedLayoutDescription::setLayoutType(LayoutType type)
{
    const auto found = layouts_.find(type);
    if (found == layouts_.end())
        return;
    layoutType_ = type;
    smallHotelResultsContainerViewLeadingConstraint->setConstant(found->second.smallHotelResultsContainerViewLeading);
    hotelContainerViewLeadingConstraint->setConstant(found->second.hotelContainerViewLeading);
}
