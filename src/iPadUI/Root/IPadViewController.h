#pragma once

#include "UI/Navigation/Router.h"
#include "UI/Navigation/SharedScreen.h"
#include "UI/Presentation/CancellableScreen.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "iPadUI/Root/IPadModelViewController.h"

class TabletMenuButtons;

// Base class of the tablet's full screens. It fills the navigation bar with the logo and the menu buttons, shows one
// popover at a time, and passes reload requests on to the screen in its sheet.
class IPadViewController : public UIViewController,
                           public CancellableScreen,
                           public UIPopoverControllerDelegate,
                           public IPadModelViewControllerDelegate,
                           public SharedScreen
{
public:
    IPadViewController();
    ~IPadViewController() override;

    const std::shared_ptr<IPadPopoverViewController> &currentPopover() const { return currentPopover_; }
    // Dismisses the previous one. The caller presents the new one.
    void setCurrentPopover(const std::shared_ptr<IPadPopoverViewController> &popover);
    // Presents the content as the current popover. Without a size, the content's preferred size is used.
    void showPopover(const std::shared_ptr<UIViewController> &content, const std::shared_ptr<UIView> &source,
                     const QSizeF &size = {});
    void hidePopover(bool animated = true);
    // Cancels the screen in the popover, and hides it. Overrides call this too.
    void cancelled() override;

    // Null unless a sheet is presented.
    std::shared_ptr<IPadModelViewController> currentModelVC() const;
    // The tablet screen in that sheet, or null.
    IPadViewController *screenInSheet() const;

    // The account button, for popovers that are opened without a tap. Null without menu buttons.
    std::shared_ptr<UIView> btnMyResvana();

    // Overrides call these too.
    virtual void reloadHotels();
    virtual void reloadPrices();
    virtual void reloadUnits();
    // The back button, a link or the like closes the screen's sheet: undo the date changes made in it.
    virtual void resetDates() {}

    void viewDidLoad() override;
    void viewWillDisappear(bool animated) override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;
    void languageDidChange() override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }

    bool popoverControllerShouldDismissPopover(UIPopoverController &popover) override;
    void popoverControllerDidDismissPopover(UIPopoverController &popover) override;
    void willDismissModelViewController(IPadModelViewController &) override {}

protected:
    virtual std::shared_ptr<UIView> navigationItemTitleView();
    virtual bool hasMenuButtons() const { return true; }

private:
    std::shared_ptr<TabletMenuButtons> menuButtons_;
    std::shared_ptr<IPadPopoverViewController> currentPopover_;
    Subscription priceChanges_, unitChanges_;
};

// Like presentScreen(), in an IPadModelViewController whose delegate is the tablet screen around `from`.
bool presentInSheet(UIViewController &from, const ScreenFactory &make,
                    UIModalPresentationStyle style = UIModalPresentationStyle::PageSheet);
// The tablet screen that is the controller or contains it, or null.
IPadViewController *enclosingTabletScreen(UIViewController &controller);
