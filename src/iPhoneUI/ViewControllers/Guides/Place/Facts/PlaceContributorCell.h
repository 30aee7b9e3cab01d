#pragma once

#include "Core/Images/URLImage.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

struct RZGuideCitySecret;

// The person who recommends a place.
class PlaceContributorCell : public UITableViewCell
{
public:
    explicit PlaceContributorCell(const RZGuideCitySecret &secret);

private:
    const std::shared_ptr<URLImage> photo_; // its download ends with the cell
};
