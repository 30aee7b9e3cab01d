/*
 * Declares a table cell that draws its content from a shipped layout and takes its data from a
 * HotelResultsBanner. The static factory takes both the table and the banner, while setBanner lets
 * an existing cell take another banner.
 */
#pragma once

#include "Core/Stores/Results/HotelResultsBanner.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

// A self-sizing banner that shows signed-out users what they would save. Layouts read "mainText".
class RZHotelResultsLoginBannerCell : public SSVTableViewCell
{
public:
    explicit RZHotelResultsLoginBannerCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                           const QString &reuseIdentifier = {});

    static std::shared_ptr<RZHotelResultsLoginBannerCell> cellForTableView(UITableView &table,
                                                                           const HotelResultsBanner &banner);
    void setBanner(const HotelResultsBanner &banner);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
};
