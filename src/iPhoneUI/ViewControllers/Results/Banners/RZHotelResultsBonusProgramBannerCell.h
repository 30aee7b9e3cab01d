/*
 * Declares a table cell that callers get from cellForTableView(), already filled. Its views are
 * fixed for the cell's lifetime, and reuse changes just their content.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

// Forward declarations are enough here, as the types are used through shared pointers and a
// reference.
class URLImageView;
struct BonusProgram;

// A self-sizing banner with the partner programme's logo and slogan over its picture.
class RZHotelResultsBonusProgramBannerCell : public UITableViewCell
{
public:
    explicit RZHotelResultsBonusProgramBannerCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                                  const QString &reuseIdentifier = {});

    static std::shared_ptr<RZHotelResultsBonusProgramBannerCell> cellForTableView(UITableView &table,
                                                                                  const BonusProgram &program);

private:
    const std::shared_ptr<URLImageView> bannerImageView_, logoImageView_;
    const std::shared_ptr<UILabel> bannerLabel_;
};
