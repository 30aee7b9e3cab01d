#pragma once

#include "iPhoneUI/ViewControllers/Trips/SingleResvanaViewController.h"

// One reservation's page, opened from the guide of its city. Shown only in the catalogue.
class RZGuideResvanaViewController : public SingleResvanaViewController
{
public:
    explicit RZGuideResvanaViewController(const std::shared_ptr<RZCompletedResvana> &resvana)
        : SingleResvanaViewController(resvana, ResvanaPageContext::Guide)
    {
    }

    void viewWillAppear(bool animated) override;

private:
    void guideTracking() const;
};
