/*
 * Declares a portrait-only screen for one reservation, which can be used as it is or through a
 * subclass that picks another context. A subclass can read the reservation but not replace it.
 */
#pragma once

#include "Core/Trips/ResvanaActionOrder.h"
#include "Platform/Views/UIViewController.h"

class RZCompletedResvana;
class ResvanasListResvanaViewController;
class UIScrollView;

// One reservation's page with all its actions. It follows the store.
class SingleResvanaViewController : public UIViewController
{
public:
    explicit SingleResvanaViewController(const std::shared_ptr<RZCompletedResvana> &resvana,
                                         ResvanaPageContext context = ResvanaPageContext::List);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewDidLayoutSubviews() override;
    bool shouldAutorotate() const override { return false; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

protected:
    // Don't keep the reference: a store update can put another object in resvana_.
    const RZCompletedResvana &resvana() const { return *resvana_; }

private:
    void setResvana(const std::shared_ptr<RZCompletedResvana> &resvana);
    void resvanasUpdated();

    // Must not be null, because it is followed without a check.
    std::shared_ptr<RZCompletedResvana> resvana_;
    const std::shared_ptr<UIScrollView> scrollView_;
    const std::shared_ptr<ResvanasListResvanaViewController> resvanaViewController_;
    // Declared last, so it is destroyed first, before the members that its handler uses.
    Subscription storeObserver_;
};
