/*
 * Declares the chooser's city row, whose views are made once and refilled by configureWithCity
 * each time the table uses the row again.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class URLImageView;
struct RZContinentCity;

// A city with its photo and country.
class RZDealsDestinationTableViewCell : public UITableViewCell
{
public:
    explicit RZDealsDestinationTableViewCell(const QString &reuseIdentifier);

    void configureWithCity(const RZContinentCity &city);

private:
    const std::shared_ptr<URLImageView> cityImageView_;
    const std::shared_ptr<UILabel> nameLabel_, countryLabel_;
};
