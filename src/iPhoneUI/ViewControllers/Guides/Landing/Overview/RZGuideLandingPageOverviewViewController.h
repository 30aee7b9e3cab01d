#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Guides/RZNestedScrollViewController.h"

class OfflineMapPrompt;
class RZGuideDownloadPromptView;

// The first tab of a guide: the offline map, the city, the reserved property, a small map and the nearest landmarks.
class RZGuideLandingPageOverviewViewController : public UIViewController, public RZNestedScrollViewController
{
public:
    explicit RZGuideLandingPageOverviewViewController(const CityGuide &guide);

    void loadView() override;
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    UIScrollView &scrollView() override;

private:
    std::shared_ptr<UIView> makeTexts();
    std::shared_ptr<UIView> makeMap();
    std::vector<std::shared_ptr<UIView>> makeAttractions();
    void openTopAttraction(const RZGuideLandmark &landmark);
    void presentMapViewController();

    const CityGuide cityGuide_;
    const std::shared_ptr<RZGuideDownloadPromptView> downloadPromptView_;
    const std::shared_ptr<OfflineMapPrompt> offlineMap_;
};
