#pragma once

#include "iPhoneUI/ViewControllers/PhotoReviews/Summary/RZPRSummaryViewController.h"

// Thanks for the photos that were submitted. Its buttons close all screens of the photos.
class RZPRDoneViewController : public RZPRSummaryViewController
{
public:
    explicit RZPRDoneViewController(const QString &resvanaId);

private:
    void done() override { dismissViewController(true); }
    bool showsMissingPhotos() const override { return false; }
};
