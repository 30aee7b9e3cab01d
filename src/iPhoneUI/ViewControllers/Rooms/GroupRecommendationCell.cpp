/*
 * Builds a table cell that offers a group a set of rooms, with the total price, the bonus points
 * and a button to reserve. The constructor lays out the fixed parts once in a column. show() then
 * fills them from a recommendation model and can be called again for another hotel, because it
 * overwrites the texts and rebuilds the room rows.
 */
#include "iPhoneUI/ViewControllers/Rooms/GroupRecommendationCell.h"

#include "Core/Bonus/RZBonusManager.h"
#include "Core/Localization/NumberText.h"
#include "Core/Rooms/Recommendations/RZGroupCellRecommendationModel.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Properties/PriceStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/HorizontalLine.h"
#include "UI/Rooms/Recommendations/RecommendationItemView.h"

// The bonus view is built from the two bonus labels and so depends on their being declared before
// it in the class.
GroupRecommendationCell::GroupRecommendationCell(std::function<void()> reserve)
    : recommendationLabel_(styledLabel(resvanaTitleMedium(), resvanaNavyBlueColor(), 0)),
      totalPriceLabel_(std::make_shared<UILabel>()),
      bonusPointsNameLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)),
      bonusPointsCountLabel_(styledLabel(resvanaBodyBold(), resvanaNavyBlueColor())), items_(columnOf({}, 10)),
      bonusPointsView_(columnOf({horizontalLine(resvanaNavyBlueColor04()),
                                 recommendationPriceRow(bonusPointsNameLabel_, bonusPointsCountLabel_)},
                                10)),
      reserveButton_(std::make_shared<RZCallToActionButton>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setBackgroundColor(resvanaBrightBlueColor05());
    // The caps of 15 keep the edges of the image unstretched when the button grows.
    reserveButton_->setBackgroundImage(UIImage::named("CallToActionBackgroundLight").stretchable(15, 15));
    // A long title may shrink to 70% of its font size before it is cut off.
    reserveButton_->titleLabel()->setMinimumScaleFactor(0.7);
    reserveButton_->onTap(std::move(reserve));

    const auto total = recommendationPriceRow(
        styledLabel("ios_group_search_reserve_total"_tag, resvanaSubtitleMedium(), resvanaNavyBlueColor(), 0),
        totalPriceLabel_);
    const auto ownSelection = styledLabel("ios_group_search_choose_own"_tag, resvanaBody(), resvanaNavyBlueColor(), 0);
    addFillingSubview(*contentView(),
                      columnOf({recommendationLabel_, items_, horizontalLine(resvanaNavyBlueColor04()), total,
                                bonusPointsView_, reserveButton_, ownSelection},
                               10),
                      {16, 16, 12, 16});
    activate({reserveButton_->height() == 44});
}

void GroupRecommendationCell::show(const Hotel &hotel, int numberOfNights, TravelPurpose purpose)
{
    // The guests come from the hotel's own recommendation, and the texts, prices and rooms below
    // are all read from this one model, so they agree with each other.
    const RZGroupCellRecommendationModel model(RZGroupCellRecommendationModel::recommendedGuests(hotel), hotel,
                                               numberOfNights);
    recommendationLabel_->setText(model.recommendationTitleText());
    totalPriceLabel_->setAttributedText({model.totalPriceText(), defaultPriceStyle()});
    reserveButton_->setTitle(model.reserveButtonText());
    showBonusPoints(model.bonusPoints(), purpose);

    // The rows of the last call have to go first. Otherwise showing two rooms twice would leave
    // four rows.
    removeArrangedSubviews(*items_);
    for (const auto &room : model.roomRecommendations()) {
        const auto item = std::make_shared<RecommendationItemView>();
        item->show(*room);
        items_->addArrangedSubview(item);
    }
}

void GroupRecommendationCell::showBonusPoints(qint64 points, TravelPurpose purpose)
{
    RZBonusManager &bonus = RZBonusManager::sharedInstance();
    const bool isShown = bonus.bonusProgramInnerExperimentEnabledForTravelPurpose(purpose);
    // A hidden view takes no space in the column, so its line and spacing go too. The labels keep
    // their old texts, which show() replaces before the view is seen again.
    bonusPointsView_->setHidden(!isShown);
    if (!isShown)
        return;
    bonusPointsNameLabel_->setText(bonus.program()->pointName());
    bonusPointsCountLabel_->setText(numberText(points));
}
