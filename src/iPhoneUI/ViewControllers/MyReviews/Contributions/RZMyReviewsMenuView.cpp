/*
 * Three equally wide items in a row, with thin lines between them and one along the bottom. The
 * values of Item serve as indexes into itemViews_ and the titles, so the enum and both arrays must
 * keep the same order and size.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Contributions/RZMyReviewsMenuView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "iPhoneUI/ViewControllers/MyReviews/Contributions/RZMyReviewsMenuItemView.h"

static std::shared_ptr<UIView> makeLine()
{
    auto line = std::make_shared<UIView>();
    line->setBackgroundColor(resvanaGrayColor());
    return line;
}

RZMyReviewsMenuView::RZMyReviewsMenuView()
{
    using namespace ReviewSpacing;
    setBackgroundColor(Qt::white);
    for (const Item item : {Reviews, Votes, Photos}) {
        itemViews_[item] = std::make_shared<RZMyReviewsMenuItemView>();
        // itemTapped is looked up at the time of the tap, so the owner can set it after
        // construction, but must do so before an item can be tapped.
        itemViews_[item]->onTap([this, item] { itemTapped(item); });
        // Gives the item a title at once and leaves it disabled until a real number arrives.
        setNumber(item, 0);
    }
    const auto firstLine = makeLine(), secondLine = makeLine(), bottomLine = makeLine();
    const auto items = rowOf({itemViews_[Reviews], firstLine, itemViews_[Votes], secondLine, itemViews_[Photos]});
    addFillingSubview(*this, items, {medium, medium, medium, medium});
    // The bottom line is added outside the padded row, so it runs from edge to edge.
    addConstrainedSubviews(*this, {bottomLine});
    // Equal widths keep the dividing lines in place, however long the captions are.
    activate({itemViews_[Votes]->width() == itemViews_[Reviews]->width(),
              itemViews_[Photos]->width() == itemViews_[Reviews]->width(), firstLine->width() == 0.5,
              secondLine->width() == 0.5, bottomLine->height() == 0.5, bottomLine->leading() == leading(),
              bottomLine->trailing() == trailing(), bottomLine->bottom() == bottom()});
}

void RZMyReviewsMenuView::setNumber(Item item, qint64 number)
{
    // In the order of Item: Reviews is 0, Votes 1 and Photos 2.
    static constexpr std::array titles{"ios_review_area_scoreboard_reviews"_tag, "ios_review_area_scoreboard_votes"_tag,
                                       "ios_review_area_scoreboard_photos"_tag};
    itemViews_[item]->setTitle(pluralizedStringForTag(titles[item], number));
    // An item with nothing to open can't be tapped.
    itemViews_[item]->setEnabled(number > 0);
}
