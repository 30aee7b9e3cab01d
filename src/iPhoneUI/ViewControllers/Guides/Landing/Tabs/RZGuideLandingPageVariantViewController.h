/*
 * Declares the tabbed screen of a guide, which owns its header, its bar and the controllers of the
 * tabs.
 */
#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Guides/GuideScreen.h"

class CollapsingHeader;
class ListDraggingView;
class RZArtificialNavigationBar;

// The first screen of a stored guide, with the parts of the guide as tabs under a header that collapses.
class RZGuideLandingPageVariantViewController : public UIViewController, public GuideScreen
{
public:
    explicit RZGuideLandingPageVariantViewController(const CityGuide &guide);

    void loadView() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    std::shared_ptr<UIViewController> makeTab(size_t tab) const;
    void tabTapped(size_t tab);
    // Needs the view hierarchy from loadView, and a tab number below the size of viewControllers_.
    void activateTab(size_t tab);
    // The distance runs from 0 for the full header to its whole travel.
    void moveHeader(double distance);
    void buttonBackAction();

    const CityGuide cityGuide_;
    // One slot for each tab, in the order of the tab line.
    std::vector<std::shared_ptr<UIViewController>> viewControllers_; // null until the tab is opened
    // Shares ownership with its slot in viewControllers_; null until loadView opens the first tab.
    std::shared_ptr<UIViewController> activeViewController_;
    const std::shared_ptr<CollapsingHeader> header_;
    const std::shared_ptr<RZArtificialNavigationBar> artificialNavBar_;
    const std::shared_ptr<UIView> contentView_;
    // Null until loadView has run, so moveHeader can't be called before that.
    std::shared_ptr<NSLayoutConstraint> headerTop_;
};
