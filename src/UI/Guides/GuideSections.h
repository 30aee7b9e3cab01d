#pragma once

#include "Core/Guides/Content/CityGuide.h"

class UIViewController;

// The screens of a downloaded guide. A landing page pushes them, or shows them as its tabs.
enum class GuideSection {
    Landmarks,
    CitySecrets,
    PracticalInformation,
    Restaurants,
    Districts,
    Transport,
    SavedPlaces,
    MapPreview, // for a part of a screen: without controls, and centred on the reserved property
};

using GuideSectionFactory = std::function<std::shared_ptr<UIViewController>(const CityGuide &guide)>;

// Features do this in their Install.cpp:
//
//     app.keep(provideGuideSection(GuideSection::Transport, [](const CityGuide &guide) {
//         return std::make_shared<GuideTransportViewController>(guide);
//     }));
//
// A screen that scrolls also implements RZNestedScrollViewController.
Subscription provideGuideSection(GuideSection section, GuideSectionFactory make);

// Null if no feature provides the section.
std::shared_ptr<UIViewController> makeGuideSection(GuideSection section, const CityGuide &guide);
