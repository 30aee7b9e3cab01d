#pragma once

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A spinner row for content that is loading. The caller starts the spinner.
class RZActivityIndicatorTableViewCell : public UITableViewCell
{
public:
    explicit RZActivityIndicatorTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                              const QString &reuseIdentifier = {});

    const std::shared_ptr<UIActivityIndicatorView> &activityIndicatorView() const { return activityIndicatorView_; }

protected:
    // The spinner is the element, so that Tab passes over the row.
    bool isElementByDefault() const override { return false; }

private:
    std::shared_ptr<UIActivityIndicatorView> activityIndicatorView_;
};
