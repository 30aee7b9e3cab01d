#pragma once

#include "Platform/Text/AttributedString.h"
#include "UI/Rooms/Texts/RZRoomBlockStringStyle.h"

// The styled texts of an offer. A text that doesn't apply is empty.
class RoomAttributedTexts
{
public:
    // In the style of the offer's row in a list.
    explicit RoomAttributedTexts(const RZRoomBlock &room)
        : RoomAttributedTexts(room, RZRoomBlockStringStyle::forRoom(room))
    {
    }
    RoomAttributedTexts(const RZRoomBlock &room, RZRoomBlockStringStyle style) : room_(room), style_(style) {}

    const RZRoomBlockStringStyle &style() const { return style_; }

    AttributedString titleString() const;
    AttributedString occupancyString() const;
    AttributedString urgencyString() const;
    // Counts the rooms that are left after the selection.
    AttributedString urgencyMessageIncludingSelection() const;
    AttributedString occupancyAndUrgencyString() const;
    AttributedString occupancyAndUrgencyIncludingSelectionString() const;

    // On one line, without free cancellation.
    AttributedString basicResvanaConditions() const;
    AttributedString resvanaConditions() const;
    AttributedString resvanaConditionsAndMealPlan() const;
    // These two are empty unless breakfast is included.
    AttributedString mealPlan() const;
    AttributedString mealPlanPolicyWithIcon() const;

    AttributedString bedType() const;
    AttributedString roomSize() const;
    AttributedString taxesIncluded() const;

    // The rack rate, struck through.
    AttributedString averageFullPriceStringForNumberOfNights(int nights) const;
    AttributedString fullPriceString() const { return averageFullPriceStringForNumberOfNights(1); }
    AttributedString discountsString() const;
    AttributedString fullPriceAndDiscountString() const;
    // What others pay, struck through, for members. Empty unless these rates are available.
    AttributedString lumaroStrikethroughRateString() const;

private:
    const RZRoomBlock &room_;
    const RZRoomBlockStringStyle style_;
};

// Empty if the offer includes no meals.
QString iconForMealPlan(const RZRoomBlock &room);
