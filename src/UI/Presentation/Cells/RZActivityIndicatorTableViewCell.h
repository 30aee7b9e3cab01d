#pragma once

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Scrolling/UITableViewCell.h"

// Stands for rows that are still being loaded. Whoever shows it starts it.
class RZActivityIndicatorTableViewCell : public UITableViewCell
{
public:
    explicit RZActivityIndicatorTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                              const QString &reuseIdentifier = {});

    const std::shared_ptr<UIActivityIndicatorView> &activityIndicatorView() const { return activityIndicatorView_; }

private:
    std::shared_ptr<UIActivityIndicatorView> activityIndicatorView_;
};
