#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Platform/Views/UIViewController.h"

// Base class for the sections of a guide.
class CityGuideDetailViewController : public UIViewController
{
public:
    explicit CityGuideDetailViewController(const CityGuide &guide) : guide_(guide) {}

    void viewWillAppear(bool animated) override;
    // A phone shows the guides upright only.
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

protected:
    const CityGuide &guide() const { return guide_; }

private:
    const CityGuide guide_;
};
