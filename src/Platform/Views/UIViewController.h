#pragma once

#include "Platform/Layout/UILayoutSupport.h"
#include "Platform/Views/UIInterfaceOrientation.h"
#include "Platform/Views/UIModalPresentation.h"
#include "Platform/Views/UIStatusBar.h"
#include "Platform/Views/UITraitCollection.h"
#include "Platform/Views/UIView.h"
#include "Platform/Views/UIViewControllerTransitionCoordinator.h"

class UIPopoverPresentationController;
class UIPresentationController;
class UIViewControllerTransitioningDelegate;

// Owns one screen, or a part of one: makes its view when first asked, and hears when it comes and goes.
class UIViewController : public UIResponder
{
public:
    UIViewController();
    ~UIViewController() override;
    const Fields &fields() const override;

    const std::shared_ptr<UIView> &view();
    void setView(std::shared_ptr<UIView> view);
    bool isViewLoaded() const { return view_ != nullptr; }

    // What lies between the two isn't covered by bars.
    const std::shared_ptr<UILayoutSupport> &topLayoutGuide();
    const std::shared_ptr<UILayoutSupport> &bottomLayoutGuide();

    const QString &title() const { return title_; }
    virtual void setTitle(const QString &title) { change("title", title_, title); }
    QSizeF preferredContentSize() const { return preferredContentSize_; }
    void setPreferredContentSize(const QSizeF &size);

    // The way of a view: loaded once; then will appear, did appear, will disappear, did disappear, each once a turn.
    virtual void loadView();
    virtual void viewDidLoad() {}
    virtual void viewWillAppear(bool animated);
    virtual void viewDidAppear(bool animated);
    virtual void viewWillDisappear(bool animated);
    virtual void viewDidDisappear(bool animated);
    virtual void viewWillLayoutSubviews() {}
    virtual void viewDidLayoutSubviews() {}

    // Containers tell their children of a coming or going that takes time; the two calls frame it.
    void beginAppearanceTransition(bool isAppearing, bool animated);
    void endAppearanceTransition();
    // Both at once.
    void setAppearance(bool isSeen, bool animated);
    // Observable as "visible", for those who wait until the controller has come or gone.
    bool isVisible() const { return appearance_ == Appearance::Seen; }
    bool isVisibleOrAppearing() const { return isVisible() || appearance_ == Appearance::Appearing; }

    UIViewController *parentViewController() const { return parent_; }
    const std::vector<std::shared_ptr<UIViewController>> &childViewControllers() const { return children_; }
    void addChildViewController(std::shared_ptr<UIViewController> child);
    void removeFromParentViewController();
    virtual void willMoveToParentViewController(UIViewController *) {}
    virtual void didMoveToParentViewController(UIViewController *) {}
    // While it appears for the first time in its container.
    bool isMovingToParentViewController() const { return parent_ && !hasAppearedInParent_; }
    // False for containers that say themselves when their children appear.
    virtual bool shouldAutomaticallyForwardAppearanceMethods() const { return true; }
    virtual void preferredContentSizeDidChangeForChild(UIViewController &) {}

    // Shows another controller over this one, or over the one around it that can hold it. Asked for while the screen is
    // still changing, it waits. What already presents something presents nothing else.
    void presentViewController(const std::shared_ptr<UIViewController> &controller, bool animated,
                               std::function<void()> completion = {});
    // Takes away whatever this controller presents, with all that stands on that; if there is nothing, the controller
    // itself.
    void dismissViewController(bool animated, std::function<void()> completion = {});
    // These two answer for the controllers around this one as well.
    std::shared_ptr<UIViewController> presentedViewController() const;
    std::shared_ptr<UIViewController> presentingViewController() const;
    bool isBeingPresented() const;
    bool isBeingDismissed() const;

    virtual UIModalPresentationStyle modalPresentationStyle() const { return modalPresentationStyle_; }
    void setModalPresentationStyle(UIModalPresentationStyle style) { modalPresentationStyle_ = style; }
    UIModalTransitionStyle modalTransitionStyle() const { return modalTransitionStyle_; }
    void setModalTransitionStyle(UIModalTransitionStyle style) { modalTransitionStyle_ = style; }
    virtual UIViewControllerTransitioningDelegate *transitioningDelegate() { return transitioningDelegate_.get(); }
    void setTransitioningDelegate(Weak<UIViewControllerTransitioningDelegate> delegate);
    // What is presented from inside in a current context covers this controller, and no more.
    bool definesPresentationContext() const { return definesPresentationContext_; }
    void setDefinesPresentationContext(bool defines) { definesPresentationContext_ = defines; }
    const std::shared_ptr<UIPresentationController> &presentationController() const { return presentation_; }
    // Null unless the presentation style is Popover. To be set up before the controller is presented.
    UIPopoverPresentationController *popoverPresentationController();

    // Null while no change of screens is on its way here.
    std::shared_ptr<UIViewControllerTransitionCoordinator> transitionCoordinator() const;
    void setTransitionCoordinator(const std::shared_ptr<UIViewControllerTransitionCoordinator> &coordinator);

    // The space
    UITraitCollection traitCollection() const;
    void setOverrideTraitCollection(std::optional<UITraitCollection> traits) { overrideTraits_ = traits; }
    virtual void traitCollectionDidChange(const UITraitCollection & /*before*/) {}
    // Passed on to the children and to what is presented.
    virtual void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator);

    // What is presented so that nothing of this controller is seen any more.
    UIViewController *coveringViewController() const;

    // How much of the view's top and bottom lies under bars. The layout guides follow it while the view is on the
    // screen.
    UIEdgeInsets barInsets() const;
    virtual UIEdgeInsets barInsetsForChild(const UIViewController &child) const;
    // To be called when bars around the controller have come, gone or changed their height.
    void barsChanged();
    // To which sides the view reaches under bars that can be seen through, and whether under opaque ones too.
    Qt::Edges edgesForExtendedLayout() const { return extendedEdges_; }
    void setEdgesForExtendedLayout(Qt::Edges edges) { extendedEdges_ = edges; }
    bool extendedLayoutIncludesOpaqueBars() const { return extendsUnderOpaqueBars_; }
    void setExtendedLayoutIncludesOpaqueBars(bool extends) { extendsUnderOpaqueBars_ = extends; }
    // Containers inset a scroll view that fills the view, so that its content begins below the bars.
    bool automaticallyAdjustsScrollViewInsets() const { return adjustsScrollViewInsets_; }
    void setAutomaticallyAdjustsScrollViewInsets(bool adjusts) { adjustsScrollViewInsets_ = adjusts; }

    // The whole screen follows the controller in front
    virtual UIStatusBarStyle preferredStatusBarStyle() const { return UIStatusBarStyle::Default; }
    virtual bool prefersStatusBarHidden() const;
    virtual UIStatusBarAnimation preferredStatusBarUpdateAnimation() const { return UIStatusBarAnimation::Fade; }
    // A container names the child that decides instead.
    virtual UIViewController *childViewControllerForStatusBarStyle() const { return nullptr; }
    virtual UIViewController *childViewControllerForStatusBarHidden() const { return nullptr; }
    void setNeedsStatusBarAppearanceUpdate();
    virtual bool shouldAutorotate() const { return true; }
    virtual unsigned supportedInterfaceOrientations() const;
    virtual UIInterfaceOrientation preferredInterfaceOrientationForPresentation() const;
    static void attemptRotationToDeviceOrientation();

    // The traveller wants out of this screen by the shortest way. False when there is none.
    virtual bool accessibilityPerformEscape();

    UIResponder *nextResponder() const override;

protected:
    UIWindow *responderWindow() const override;
    // How the controller is presented in that space.
    virtual UIModalPresentationStyle presentationStyleIn(const UITraitCollection &traits);

private:
    friend class UIPresentationController;
    friend class UIView;
    friend class UIWindow;
    enum class Appearance { Unseen, Appearing, Seen, Disappearing };

    std::shared_ptr<UIPresentationController> makePresentation(UIViewController &source);
    UIPresentationController *presentationInTransition() const;
    void dismissPresented(bool animated, std::function<void()> completion);
    void placeBarGuides();
    void traitsChanged(const UITraitCollection &before);

    std::shared_ptr<UIView> view_;
    std::shared_ptr<UILayoutSupport> topGuide_, bottomGuide_;
    UIViewController *parent_ = nullptr;
    std::vector<std::shared_ptr<UIViewController>> children_;
    std::shared_ptr<UIViewController> presented_;
    std::shared_ptr<UIPresentationController> presentation_; // in which this controller is presented
    Weak<UIViewControllerTransitionCoordinator> coordinator_;
    Weak<UIViewControllerTransitioningDelegate> transitioningDelegate_;
    std::optional<UITraitCollection> overrideTraits_;
    QString title_;
    QSizeF preferredContentSize_{0, 0};
    Qt::Edges extendedEdges_ = Qt::TopEdge | Qt::BottomEdge | Qt::LeftEdge | Qt::RightEdge;
    UIModalPresentationStyle modalPresentationStyle_ = UIModalPresentationStyle::FullScreen;
    UIModalTransitionStyle modalTransitionStyle_ = UIModalTransitionStyle::CoverVertical;
    Appearance appearance_ = Appearance::Unseen;
    bool isAnimated_ = false;
    bool hasAppearedInParent_ = false;
    bool definesPresentationContext_ = false;
    bool extendsUnderOpaqueBars_ = false;
    bool adjustsScrollViewInsets_ = true;
};
