#pragma once

#include "UI/Guides/CityGuideDetailViewController.h"

// What to know about the reserved property, as a page of its own.
class GuidePracticalsViewController : public CityGuideDetailViewController
{
public:
    explicit GuidePracticalsViewController(const CityGuide &guide);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
};
