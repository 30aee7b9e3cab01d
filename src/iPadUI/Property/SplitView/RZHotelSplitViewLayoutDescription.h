#pragma once

#include <map>
#include <memory>

class NSLayoutConstraint;

// Where the results list and the property page start, from the leading edge.
struct RZHotelSplitViewLayoutDescription
{
    double smallHotelResultsContainerViewLeading = 0;
    double hotelContainerViewLeading = 0;
};

// The split view's layouts, of which one is applied to its two constraints.
class RZHotelSplitViewComposedLayoutDescription
{
public:
    enum class LayoutType { ListOverPage, ListCollapsed, SideBySide };

    std::shared_ptr<NSLayoutConstraint> smallHotelResultsContainerViewLeadingConstraint;
    std::shared_ptr<NSLayoutConstraint> hotelContainerViewLeadingConstraint;

    void setLayoutDescription(const RZHotelSplitViewLayoutDescription &description, LayoutType type);
    LayoutType layoutType() const { return layoutType_; }
    // A type without a description is ignored.
    void setLayoutType(LayoutType type);

private:
    std::map<LayoutType, RZHotelSplitViewLayoutDescription> layouts_;
    LayoutType layoutType_ = LayoutType::ListCollapsed;
};
