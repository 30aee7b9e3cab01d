/*
 * Keeps one shared map from section to factory, which features fill and makeGuideSection reads.
 */
#include "UI/Guides/GuideSections.h"

#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIViewController.h"

static std::map<GuideSection, GuideSectionFactory> &sectionFactories()
{
    return singleton<std::map<GuideSection, GuideSectionFactory>>();
}

Subscription provideGuideSection(GuideSection section, GuideSectionFactory make)
{
    // Providing a section again replaces its factory.
    sectionFactories()[section] = std::move(make);
    // Ending the subscription removes the entry; from then on makeGuideSection returns null for
    // this section.
    return Subscription([section] { sectionFactories().erase(section); });
}

std::shared_ptr<UIViewController> makeGuideSection(GuideSection section, const CityGuide &guide)
{
    const auto factory = sectionFactories().find(section);
    return factory == sectionFactories().end() ? nullptr : factory->second(guide);
}
