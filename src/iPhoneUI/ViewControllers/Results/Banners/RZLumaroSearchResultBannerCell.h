#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

// A self-sizing banner that tells members that the prices include their discount.
class RZLumaroSearchResultBannerCell : public UITableViewCell
{
public:
    explicit RZLumaroSearchResultBannerCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                            const QString &reuseIdentifier = {});

    void prepareForReuse() override;

private:
    void showText();

    const std::shared_ptr<UILabel> title_;
};
