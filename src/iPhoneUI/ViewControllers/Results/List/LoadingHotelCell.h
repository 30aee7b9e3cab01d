#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RZAnimatedGradientView;

// A skeleton cell shown until the response arrives.
class LoadingHotelCell : public UITableViewCell
{
public:
    static constexpr double height = 131;

    explicit LoadingHotelCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                              const QString &reuseIdentifier = {});

    void layoutSubviews() override;

private:
    const std::shared_ptr<UIView> card_;
    // The photo, and lines of text.
    std::vector<std::shared_ptr<RZAnimatedGradientView>> parts_;
};
