#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Controls/UILabel.h"

// The class of a property, in stars when it is official and in dots when it is estimated. Its accessibility label is
// the caption.
class RZRatingIconView : public UILabel
{
public:
    explicit RZRatingIconView(double rating = 0, double height = 15, bool isEstimated = false);

    void setRating(double rating, bool isEstimated);
    void setIconHeight(double height);
    // Adds the mark of the partners that travellers like best.
    void setPreferred(bool preferred);
    UIImage image() const;

private:
    void showRating();

    double rating_;
    double height_;
    bool isEstimated_;
    bool preferred_ = false;
};
