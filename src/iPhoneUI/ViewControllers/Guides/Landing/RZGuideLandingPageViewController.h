#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Guides/GuideScreen.h"
#include "UI/Guides/GuideSections.h"

class GuideLandingRows;
class OfflineMapPrompt;
class RZGuideDownloadPromptView;
class UIProgressView;

// The first screen of a stored guide: a greeting, the stay, the weather and the parts of the guide, over a blurred
// photo of the city.
class RZGuideLandingPageViewController : public UIViewController, public GuideScreen
{
public:
    explicit RZGuideLandingPageViewController(const CityGuide &guide);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void didMoveToParentViewController(UIViewController *parent) override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

private:
    void showSection(GuideSection section);
    void showMap(bool isFocusedOnHotel);
    void showOfflineMap();
    void trackLoadTime();

    const CityGuide cityGuide_;
    const std::shared_ptr<OfflineMapPrompt> offlineMap_;
    std::shared_ptr<RZGuideDownloadPromptView> loaderView_; // null on a tablet, which downloads the map with the guide
    std::shared_ptr<UIProgressView> progressView_;
    std::shared_ptr<GuideLandingRows> rows_;
    std::optional<double> initializedDate_; // on the clock's scale, until the first appearance
};
