/*
 * Puts the description and the review summary side by side and hands the hotel to both on every
 * reload. The summary has a fixed width of 220, so the description takes up the changes in the
 * row's width.
 */
#include "iPadUI/Property/Sections/RZHotelDescriptionReviewsTableViewCell.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Views/Arrangement.h"

RZHotelDescriptionReviewsTableViewCell::RZHotelDescriptionReviewsTableViewCell()
{
    constexpr double reviewsWidth = 220;
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    addFillingSubview(*contentView(), rowOf({leftContentView_, rightContentView_}, 16, UIStackViewAlignment::Top),
                      {16, 30, 16, 20});
    activate({rightContentView_->width() == reviewsWidth});
}

void RZHotelDescriptionReviewsTableViewCell::reloadData()
{
    leftContentView_->setHotel(*hotel());
    // An empty description becomes transparent instead of hidden. A stack view gives no room to a
    // hidden view, and the summary would lose its place on the right.
    leftContentView_->setAlpha(hotel()->info.isEmpty() ? 0 : 1);
    rightContentView_->didUpdateHotel(hotel());
}
