#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class UILabel;

// Invites the guest of a past stay to review the property, then thanks for it. Self-sizing.
class RZReviewYourStayTableViewCell : public UITableViewCell
{
public:
    explicit RZReviewYourStayTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                           const QString &reuseIdentifier = {});

    void setGuestName(const QString &name);
    void setHotelName(const QString &name);
    void setShowsThankYou(bool shows);
    std::function<void()> tapHandler;

private:
    const std::shared_ptr<UILabel> nameLabel_, messageLabel_, thankYouLabel_;
    std::shared_ptr<UIView> invitation_;
};
