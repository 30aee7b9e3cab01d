#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

class URLImageView;

// The list of the launchpad. With a cover, it scrolls over the property's photo, which fills the upper half.
class RZReviewLaunchpadView : public UIView
{
public:
    // An empty name means no cover.
    explicit RZReviewLaunchpadView(const QString &coveredHotelName);

    const std::shared_ptr<UITableView> &tableView() const { return tableView_; }
    void loadCoverImage(const QUrl &url);
    // Call when the table has scrolled. The photo moves at half the speed of the rows.
    void updateCoverFrame();

    void layoutSubviews() override;

private:
    void addCover(const QString &hotelName);

    const std::shared_ptr<UITableView> tableView_ = std::make_shared<UITableView>();
    std::shared_ptr<UIView> coverView_; // null without a cover
    std::shared_ptr<URLImageView> coverImageView_;
    std::shared_ptr<UIView> gradientView_;
    std::shared_ptr<UIView> titleLabel_;
};
