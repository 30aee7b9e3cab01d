#pragma once

#include "Platform/Scrolling/UITableViewCell.h"

class RZAnimatedGradientView;

// Stands where a property will be as soon as the server has answered.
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
