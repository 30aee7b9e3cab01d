/*
 * Turns a room block into the styled texts that the offer's views display. Each method pairs a
 * wording with a style from style_, so colours follow the offer's light or dark background. A text
 * that doesn't apply comes back empty, and callers count on that: joinedTexts() drops the
 * separator, and the views pass the result to showOrHide(). The conditions, the title and the free
 * cancellation badge depend on one another, so a change to one has to consider the others.
 */
#include "UI/Rooms/Texts/RoomAttributedTexts.h"

#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/RoomDeals.h"
#include "Core/Rooms/RoomTexts.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/Properties/PriceStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Rooms/Texts/IconParagraph.h"
#include "UI/Rooms/Texts/OccupancyGlyphs.h"

// Adds the separator only between two texts that aren't empty, so a missing part leaves no stray
// space or line break. `first` is a copy and can be extended in place.
static AttributedString joinedTexts(AttributedString first, const QString &separator, const AttributedString &second)
{
    if (!first.isEmpty() && !second.isEmpty())
        first.append({separator, {.font = resvanaBody()}});
    first.append(second);
    return first;
}

// Up to two people are drawn one by one; from 3 to 25 it is one person and a count glyph. Thus 2
// gives two icons and 4 gives one icon with the glyph for 4. There is no glyph above 25, so 26
// gives one person without a count.
static QString occupancyGlyphs(int count)
{
    if (count <= 2)
        return personGlyphs(count);
    return count > largestCountGlyph ? personGlyphs(1) : personGlyphs(1) + countGlyph(count);
}

// Children follow a plus sign in a smaller size, and are left out altogether if there is room for
// none.
AttributedString RoomAttributedTexts::occupancyString() const
{
    AttributedString text(prefixBidiForString(occupancyGlyphs(room_.maxPersons)), style_.adultOccupancy());
    if (room_.maxChildren > 0) {
        text.append({prefixBidiForString(" + "), style_.adultOccupancy()});
        text.append({occupancyGlyphs(room_.maxChildren), style_.childOccupancy()});
    }
    return text;
}

// An offer without incremental prices gets no urgency, even if the room reports some.
// RoomCountControl treats such an offer as unavailable too.
AttributedString RoomAttributedTexts::urgencyString() const
{
    const bool isUrgent = room_.roomHasUrgency() && !room_.incrementalPrice.empty();
    return {isUrgent ? room_.roomUrgencyMessage() : QString(), style_.alert()};
}

AttributedString RoomAttributedTexts::urgencyMessageIncludingSelection() const
{
    return {room_.urgencyMessageIncludingSelection(), style_.alert()};
}

AttributedString RoomAttributedTexts::occupancyAndUrgencyString() const
{
    return joinedTexts(occupancyString(), " ", urgencyString());
}

AttributedString RoomAttributedTexts::occupancyAndUrgencyIncludingSelectionString() const
{
    return joinedTexts(occupancyString(), " ", urgencyMessageIncludingSelection());
}

// The order here is the order on screen. Without `withFreeCancellation` that condition is left
// out, for callers that name it in another place.
static QStringList favourableConditions(const RZRoomBlock &room, bool withFreeCancellation)
{
    QStringList conditions;
    if (room.hasSpecialConditions)
        conditions << translatedStringForTag("ios_rl_special_conditions");
    if (room.refundable && withFreeCancellation)
        conditions << translatedStringForTag("free_cancellation");
    if (!room.isDepositRequired)
        conditions << translatedStringForTag("pay_later");
    return conditions;
}

AttributedString RoomAttributedTexts::titleString() const
{
    // True if the conditions text settles whether the room is refundable: it names free
    // cancellation, or, with no favourable condition, says non-refundable. A non-refundable room
    // that needs no deposit lists only "pay later", so the flag is false.
    const bool conditionsNameTerms = room_.refundable || favourableConditions(room_, true).isEmpty();
    return {roomNameText(room_, conditionsNameTerms), style_.title()};
}

// For display next to the free cancellation badge. The conditions share one line, and the text is
// empty if there are none.
AttributedString RoomAttributedTexts::basicResvanaConditions() const
{
    return {favourableConditions(room_, false).join(listSeparator()), style_.accented()};
}

AttributedString RoomAttributedTexts::resvanaConditions() const
{
    const QStringList conditions = favourableConditions(room_, true);
    // The list is empty only for a non-refundable room that requires a deposit and has no special
    // conditions. That text uses the plain style instead of the accented one.
    if (conditions.isEmpty())
        return {translatedStringForTag("non_refundable"), style_.basic()};
    return {conditions.join('\n'), style_.accented()};
}

AttributedString RoomAttributedTexts::resvanaConditionsAndMealPlan() const
{
    return joinedTexts(resvanaConditions(), "\n", mealPlan());
}

AttributedString RoomAttributedTexts::mealPlan() const
{
    return {room_.breakfastIncluded ? mealPlanPolicyWithoutIcon(room_) : QString(), style_.accented()};
}

// The checks run from the most extensive plan to breakfast alone and the first match wins, so a
// plan that meets several of them gets the icon of the largest. No match gives an empty string.
QString iconForMealPlan(const RZRoomBlock &room)
{
    const HotelPolicy &policy = orEmpty(room.policyForType(HotelPolicyType::MealPlan));
    if (policy.isAllInclusive())
        return IconGlyph::cocktail;
    if (policy.isFullBoardIncluded())
        return IconGlyph::fullBoard;
    if (policy.isHalfBoardIncluded())
        return IconGlyph::halfBoard;
    return policy.isBreakfastIncluded() ? QString(IconGlyph::coffee) : QString();
}

AttributedString RoomAttributedTexts::mealPlanPolicyWithIcon() const
{
    const AttributedString meals = mealPlan();
    // Returning early keeps the icon from standing alone, and asks for the experiment only when
    // there are meals to show.
    if (meals.isEmpty())
        return {};
    const QString icon = trackVariant("room_list_support_other_mealplans") ? iconForMealPlan(room_) : QString();
    const TextAttributes iconStyle{
        .font = resvanaFontWithSize(12), .color = style_.accented().color, .paragraphStyle = iconParagraphStyle()};
    // The general meal icon is used both when the experiment is off and when no plan matched.
    return joinedTexts({icon.isEmpty() ? QString(IconGlyph::meal) : icon, iconStyle}, " ", meals);
}

AttributedString RoomAttributedTexts::bedType() const
{
    return {bedTypeText(room_), style_.basic()};
}

AttributedString RoomAttributedTexts::roomSize() const
{
    return {roomSizeText(room_), style_.basic()};
}

AttributedString RoomAttributedTexts::taxesIncluded() const
{
    return {room_.includeText(), style_.basic()};
}

// Spreads the rack rate over the stay, so 300 for 3 nights gives 100. A count of 0 or less is
// taken as 1, which avoids a division by zero and yields the full 300. The rack rate style keeps
// its look, but its colour is replaced to suit the background.
AttributedString RoomAttributedTexts::averageFullPriceStringForNumberOfNights(int nights) const
{
    const CurrencyCode &currency = orEmpty(Resvana::currentResvana()->hotel()).currencyCode;
    TextAttributes style = defaultRackRateStyle();
    style.color = style_.basic().color;
    return {formatPriceConverted(currency, room_.rackRate() / std::max(nights, 1)), style};
}

AttributedString RoomAttributedTexts::discountsString() const
{
    return {discountPercentageLocalizedString(room_), style_.basic()};
}

AttributedString RoomAttributedTexts::fullPriceAndDiscountString() const
{
    return joinedTexts(fullPriceString(), " ", discountsString());
}

// Empty when the Lumaro rate saves nothing or such prices are unavailable. RoomPriceView falls
// back to the rack rate discount on an empty result, so this must not return a blank placeholder.
AttributedString RoomAttributedTexts::lumaroStrikethroughRateString() const
{
    if (room_.lumaroRateSavings() <= 0 || !RZLumaroFreebiesHelper::checkStrikethroughRatesAvailable())
        return {};
    return {formatPriceConverted(room_.currencyCode, room_.noLumaroMinRate), lumaroStrikethroughRateStyle()};
}
