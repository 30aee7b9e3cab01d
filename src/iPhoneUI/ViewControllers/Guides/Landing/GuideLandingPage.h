#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Platform/Views/UIViewController.h"

// The first screen of a stored guide. It follows changes of its stay. When the language changes, it closes with the
// screens above it, because the guide has to be downloaded again.
class GuideLandingPage : public UIViewController
{
public:
    explicit GuideLandingPage(const CityGuide &guide);

protected:
    const CityGuide &cityGuide() const { return cityGuide_; }
    virtual void stayDidChange() = 0; // after the view has been loaded

private:
    void languageDidChange() override;
    void updateStay();
    void close();

    CityGuide cityGuide_;
    Subscription guideChanges_, closing_;
};
