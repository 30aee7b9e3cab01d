#pragma once

#include "Core/Stores/Results/HotelResultsBanner.h"
#include "Platform/Scrolling/UITableView.h"

// A self-sizing banner that shows signed-out users what they would save.
class RZHotelResultsLoginBannerCell : public UITableViewCell
{
public:
    explicit RZHotelResultsLoginBannerCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                           const QString &reuseIdentifier = {});

    static std::shared_ptr<RZHotelResultsLoginBannerCell> cellForTableView(UITableView &table,
                                                                           const HotelResultsBanner &banner);
    void setBanner(const HotelResultsBanner &banner);

private:
    const std::shared_ptr<UIView> card_;
    const std::shared_ptr<UILabel> mainTextLabel_;
};
