#pragma once

#include "Platform/Views/UIViewController.h"

class UIImageView;
class UILabel;

// Says that the map of a guide is being prepared for use offline. Shown only in the catalogue.
class GuideMapCachingViewController : public UIViewController
{
public:
    GuideMapCachingViewController();

    void viewDidLoad() override;
    void viewDidLayoutSubviews() override;

private:
    const std::shared_ptr<UIImageView> mapImageView_;
    const std::shared_ptr<UIView> tutorialView_;
    const std::shared_ptr<UILabel> optimizingLabel_, buttonIcon_, bottomOptimizationLabel_;
};
