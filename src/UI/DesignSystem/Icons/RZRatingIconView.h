#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Controls/UILabel.h"

// A property's class: stars when official, dots when estimated. The caption is its accessibility label.
class RZRatingIconView : public UILabel
{
public:
    explicit RZRatingIconView(double rating = 0, double height = 15, bool isEstimated = false);

    void setRating(double rating, bool isEstimated);
    void setIconHeight(double height);
    // Adds the preferred-partner icon.
    void setPreferred(bool preferred);
    UIImage image() const;

private:
    void showRating();

    double rating_;
    double height_;
    bool isEstimated_;
    bool preferred_ = false;
};
