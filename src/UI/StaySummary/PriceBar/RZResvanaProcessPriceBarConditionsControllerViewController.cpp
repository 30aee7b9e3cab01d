/*
 * Builds a scrollable page of room policies in two stages. The constructor reads the reservation
 * and fills conditions_ with one column per room block; it keeps no reference to the reservation,
 * so conditions_ isn't refilled when the rooms change. viewDidLoad then puts the finished view
 * into a scroll view below a separator, and viewDidLayoutSubviews reports the size the content
 * needs at the current width.
 */
#include "UI/StaySummary/PriceBar/RZResvanaProcessPriceBarConditionsControllerViewController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"
#include "UI/PropertyPage/PageLayout.h"
#include "UI/StaySummary/SummaryLabel.h"

static std::shared_ptr<UIView> conditionsOfRoom(const RZRoomBlock &room)
{
    // The order here is the order on screen. A policy the room lacks is skipped, so a room with
    // none of the three shows just its name.
    const std::pair<HotelPolicyType, TranslationTag> titles[] = {
        {HotelPolicyType::MealPlan, "POLICY_HOTEL_MEALPLAN"_tag},
        {HotelPolicyType::Cancellation, "POLICY_CANCELLATION"_tag},
        {HotelPolicyType::Prepay, "POLICY_PREPAY"_tag},
    };
    const auto name = summaryLabel(room.name, resvanaSubtitleMedium());
    name->setAccessibilityTraits(TraitHeader);
    auto column = columnOf({name}, 10);
    for (const auto &[type, title] : titles) {
        if (const HotelPolicy *policy = room.policyForType(type)) {
            column->addArrangedSubview(
                columnOf({summaryLabel(translatedStringForTag(title), resvanaSubtitleMedium(), resvanaGrayColor01()),
                          summaryLabel(policy->text, resvanaSubtitle(), resvanaGrayColor01())}));
        }
    }
    return column;
}

RZResvanaProcessPriceBarConditionsControllerViewController::RZResvanaProcessPriceBarConditionsControllerViewController(
    const Resvana &stay)
    : conditions_(std::make_shared<UIView>())
{
    showTranslation(*this, "conditions");
    const auto rooms = columnOf({}, 20);
    for (const auto &room : stay.roomBlocks())
        rooms->addArrangedSubview(conditionsOfRoom(*room));
    addFillingSubview(*conditions_, rooms, pageRowInsets);
}

void RZResvanaProcessPriceBarConditionsControllerViewController::viewDidLoad()
{
    const auto scroll = std::make_shared<UIScrollView>();
    addFillingSubview(*scroll, conditions_);
    addFillingSubview(*view(), columnOf({std::make_shared<RZSeparatorView>(), scroll}));
    // Ties the content to the scroll view's width, so that long policies wrap and the page doesn't
    // scroll sideways.
    activate({conditions_->width() == scroll->width()});
    view()->setBackgroundColor(Qt::white);
}

void RZResvanaProcessPriceBarConditionsControllerViewController::viewDidLayoutSubviews()
{
    // Wrapping decides the height, so this has to wait until layout has given the view its width.
    setPreferredContentSize(
        conditions_->systemLayoutSizeFitting({view()->bounds().width(), 0}, UILayoutPriorityRequired));
}
