/*
 * Fills two badges from a room offer and hides them when there is nothing to show. The
 * constructors set the fixed look, and show() can be called again for another offer.
 */
#include "UI/Rooms/Labels/RoomBadges.h"

#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/Stores/Results/SearchSummaries.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

BonusPointsLabel::BonusPointsLabel()
{
    setTextInsets({2, 8, 2, 8});
    setClipsToBounds(true);
    layer()->setCornerRadius(4);
    setFont(resvanaBodyBold());
    // The factor is a ratio, so dividing by the font's size lets the text shrink to 10 points.
    setMinimumScaleFactor(10 / resvanaBodyBold().pointSize());
    setTextColor(resvanaNavyBlueColor());
    setBackgroundColor(resvanaBrightBlueColor05());
}

void BonusPointsLabel::show(const RZRoomBlock &room, TravelPurpose purpose)
{
    RZBonusManager &bonus = RZBonusManager::sharedInstance();
    const bool showsBonus = bonus.bonusProgramInnerExperimentEnabledForTravelPurpose(purpose);
    // An empty string stands for no badge, so the bonus text isn't requested outside the
    // experiment.
    showOrHide(*this, showsBonus ? bonus.compactBonusStringForRoom(room) : QString());
}

BudgetConformityLabel::BudgetConformityLabel()
{
    setTextInsets({2, 5, 2, 5});
    setClipsToBounds(true);
    layer()->setCornerRadius(3);
}

void BudgetConformityLabel::show(const RZRoomBlock &room, const Hotel &hotel)
{
    if (!hasKnownBudget(hotel))
        return showOrHide(*this, {});
    const AttributedString badge = budgetConformityBadgeText(roomIsWithinBudget(hotel, room));
    showOrHide(*this, badge);
    // Takes the colour of the text's first character for the whole label, so that the insets are
    // filled too.
    setBackgroundColor(badge.attributesAt(0).backgroundColor.value_or(Qt::transparent));
}
