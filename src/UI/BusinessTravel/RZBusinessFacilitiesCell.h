#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A teaser for the business amenities, with a button for the details. The owner fills the labels. Self-sizing.
// Shown only in the catalogue.
class RZBusinessFacilitiesCell : public UITableViewCell
{
public:
    RZBusinessFacilitiesCell();

    UILabel &facilitiesTitleLabel() const { return *titleLabel_; }
    UILabel &facilitiesSubtitleLabel() const { return *subtitleLabel_; }
    std::function<void()> facilitiesInfoButtonAction;

private:
    const std::shared_ptr<UILabel> titleLabel_, subtitleLabel_;
};
