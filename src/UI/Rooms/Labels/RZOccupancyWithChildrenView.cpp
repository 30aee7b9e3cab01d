/*
 * Builds a caption of person icons from the guest counts and keeps the view's text, spoken label
 * and size in step with it. The setters store a value and then call updateCaption(), which
 * rebuilds everything from the stored state, so they can be called in any order.
 */
#include "UI/Rooms/Labels/RZOccupancyWithChildrenView.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Rooms/Texts/OccupancyGlyphs.h"

RZOccupancyWithChildrenView::RZOccupancyWithChildrenView()
{
    updateCaption();
}

void RZOccupancyWithChildrenView::setOccupancy(int adults, int children, bool isSmartDeal)
{
    occupants_ = adults;
    children_ = children;
    isSmartDeal_ = isSmartDeal;
    updateCaption();
}

void RZOccupancyWithChildrenView::setFontSize(double size)
{
    fontSize_ = size;
    updateCaption();
}

void RZOccupancyWithChildrenView::setIsWhite(bool isWhite)
{
    isWhite_ = isWhite;
    updateCaption();
}

void RZOccupancyWithChildrenView::setColor(const QColor &color)
{
    color_ = color;
    updateCaption();
}

// An explicit colour wins, then the deal colour, then white or navy.
QColor RZOccupancyWithChildrenView::color() const
{
    if (color_.isValid())
        return color_;
    if (isSmartDeal_)
        return resvanaYellowColor();
    return isWhite_ ? Qt::white : resvanaNavyBlueColor();
}

AttributedString RZOccupancyWithChildrenView::caption() const
{
    // From five people on, one icon and a count replace a row of icons.
    const bool isCrowded = occupants_ + children_ >= 5;
    // At least one group is counted in a crowd, as a total of five needs three or more of one
    // kind. 4 adults and 1 child give an icon with a 4, plus one icon; 2 and 3 give two icons,
    // plus one with a 3.
    const bool countsChildren = isCrowded && children_ > 2;
    const bool countsAdults = isCrowded && occupants_ >= 3;
    const auto people = [](int number, bool asCount) {
        return asCount ? personGlyphs(1) + countGlyph(number) : personGlyphs(number);
    };

    AttributedString text(prefixBidiForString(people(occupants_, countsAdults)),
                          {.font = resvanaFontWithSize(fontSize_), .color = color()});
    // Children's icons are set at 65% of the font size, rounded: 16 gives 10.4, so 10.
    if (children_ > 0) {
        text.append({prefixBidiForString("+\u2006" + people(children_, countsChildren)),
                     {.font = resvanaFontWithSize(std::round(fontSize_ * 0.65)), .color = color()}});
    }
    return text;
}

void RZOccupancyWithChildrenView::updateCaption()
{
    setAttributedText(caption());
    setAccessibilityLabel(occupancyDescription(occupants_, children_));
    // Comes last, since the size depends on the new text.
    sizeToFit();
}

QString occupancyDescription(int adults, int children)
{
    const QString text = pluralizedStringForTag("room_occupancy_adults", adults);
    return children > 0 ? text + ' ' + pluralizedStringForTag("ios_group_search_recommended_children", children) : text;
}
