#pragma once

#include "Platform/Views/UIView.h"

#include <QUrl>

struct FoursquareTip
{
    QString text;
    QString reviewerName;
    QUrl reviewerPhoto; // may be empty
};

// What a user of Foursquare says about a restaurant. Shown only in the catalogue.
class RZFoursquareReviewView : public UIView
{
public:
    // The position in the list of tips, for tracking.
    RZFoursquareReviewView(const FoursquareTip &tip, int position);
};
