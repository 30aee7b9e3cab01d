#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A bold title above a subtitle, both multiline. Shown only in the catalogue.
class RZMultilineTitleAndSubtitleTableViewCell : public UITableViewCell
{
public:
    explicit RZMultilineTitleAndSubtitleTableViewCell(UITableViewCellStyle = UITableViewCellStyle::Default,
                                                      const QString &reuseIdentifier = {});

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &subtitleLabel() const { return subtitleLabel_; }

    // The cell width used to compute the height.
    double maximumWidth() const { return maximumWidth_; }
    void setMaximumWidth(double width);
    double xMargins() const { return xMargins_; }
    void setXMargins(double margins);
    double yMargins() const { return yMargins_; }
    void setYMargins(double margins);
    double wantedHeight() const;

private:
    void update();

    std::shared_ptr<UILabel> titleLabel_, subtitleLabel_;
    LayoutConstraints constraints_;
    double maximumWidth_ = 0;
    double xMargins_ = 10, yMargins_ = 8;
};
