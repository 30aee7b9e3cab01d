#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

class Hotel;
class UILabel;

// The review score on the phone's property page. Self-sizing; downloaded layouts can read "hotel" and "style".
class HotelReviewScoreCell : public SSVTableViewCell
{
public:
    explicit HotelReviewScoreCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                  const QString &reuseIdentifier = {});
    const Fields &fields() const override;

    void updateFromHotel(const std::shared_ptr<Hotel> &hotel);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
    void fillOutlets(const Hotel &hotel);

    std::shared_ptr<UILabel> lblScore_, lblNumReviews_;
    std::shared_ptr<UIView> noReviewsInfoButton_;
};
