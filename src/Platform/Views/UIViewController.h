#pragma once

#include "Platform/Layout/UILayoutSupport.h"
#include "Platform/Views/Presentation/UIModalPresentation.h"
#include "Platform/Views/Presentation/UIViewControllerTransitionCoordinator.h"
#include "Platform/Views/UIInterfaceOrientation.h"
#include "Platform/Views/UIStatusBar.h"
#include "Platform/Views/UITraitCollection.h"
#include "Platform/Views/UIView.h"

class UIPopoverPresentationController;
class UIPresentationController;
class UIViewControllerTransitioningDelegate;

// Manages a screen or part of one: loads its view lazily and receives appearance callbacks.
class UIViewController : public UIResponder
{
public:
    UIViewController();
    ~UIViewController() override;
    const Fields &fields() const override;

    const std::shared_ptr<UIView> &view();
    void setView(std::shared_ptr<UIView> view);
    bool isViewLoaded() const { return view_ != nullptr; }

    // The area between these two guides isn't covered by bars.
    const std::shared_ptr<UILayoutSupport> &topLayoutGuide();
    const std::shared_ptr<UILayoutSupport> &bottomLayoutGuide();

    const QString &title() const { return title_; }
    virtual void setTitle(const QString &title) { change("title", title_, title); }
    QSizeF preferredContentSize() const { return preferredContentSize_; }
    void setPreferredContentSize(const QSizeF &size);
    // Whether the user is editing the screen's content. A list screen passes the change on to its table.
    bool isEditing() const { return editing_; }
    virtual void setEditing(bool editing, bool /*animated*/ = false) { change("editing", editing_, editing); }

    // View lifecycle: loaded once; then will appear, did appear, will disappear and did disappear, once per cycle.
    virtual void loadView();
    virtual void viewDidLoad() {}
    virtual void viewWillAppear(bool animated);
    virtual void viewDidAppear(bool animated);
    virtual void viewWillDisappear(bool animated);
    virtual void viewDidDisappear(bool animated);
    virtual void viewWillLayoutSubviews() {}
    virtual void viewDidLayoutSubviews() {}
    // For lengths that were computed from a font, and for texts. Called only with a loaded view; see
    // UIView::textSizeDidChange() and languageDidChange().
    virtual void textSizeDidChange() {}
    virtual void languageDidChange() {}

    // Containers call these two before and after a child's appearance transition.
    void beginAppearanceTransition(bool isAppearing, bool animated);
    void endAppearanceTransition();
    // Calls both.
    void setAppearance(bool isSeen, bool animated);
    // Observable as "visible".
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
    // False for containers that send their children's appearance callbacks manually.
    virtual bool shouldAutomaticallyForwardAppearanceMethods() const { return true; }
    virtual void preferredContentSizeDidChangeForChild(UIViewController &) {}

    // Presents a controller over this one, or over the ancestor that provides the context. Waits for a running
    // transition. Refused if this controller is already presenting.
    void presentViewController(const std::shared_ptr<UIViewController> &controller, bool animated,
                               std::function<void()> completion = {});
    // Dismisses everything presented above this controller or, if there is nothing, the controller itself.
    void dismissViewController(bool animated, std::function<void()> completion = {});
    // These two also consider ancestor controllers.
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
    // If set, current-context presentations from descendants cover only this controller.
    void setDefinesPresentationContext(bool defines) { definesPresentationContext_ = defines; }
    // Null unless the presentation style is Popover. Configure it before presenting.
    UIPopoverPresentationController *popoverPresentationController();

    // Null unless a transition involving this controller is running. Observable.
    std::shared_ptr<UIViewControllerTransitionCoordinator> transitionCoordinator() const;
    void setTransitionCoordinator(const std::shared_ptr<UIViewControllerTransitionCoordinator> &coordinator);

    // Traits and bar insets
    UITraitCollection traitCollection() const;
    void setOverrideTraitCollection(std::optional<UITraitCollection> traits) { overrideTraits_ = traits; }
    virtual void traitCollectionDidChange(const UITraitCollection & /*before*/) {}
    // Forwarded to children and presented controllers.
    virtual void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator);

    // The presented controller that covers this one completely, or null.
    UIViewController *coveringViewController() const;

    // How much of the view's top and bottom lies under bars. The layout guides follow it while the view is on the
    // screen.
    UIEdgeInsets barInsets() const;
    virtual UIEdgeInsets barInsetsForChild(const UIViewController &child) const;
    // Call when surrounding bars have been shown, hidden or resized.
    void barsChanged();
    // The edges at which the view extends under translucent bars, and whether it also extends under opaque ones.
    Qt::Edges edgesForExtendedLayout() const { return extendedEdges_; }
    void setEdgesForExtendedLayout(Qt::Edges edges) { extendedEdges_ = edges; }
    bool extendedLayoutIncludesOpaqueBars() const { return extendsUnderOpaqueBars_; }
    void setExtendedLayoutIncludesOpaqueBars(bool extends) { extendsUnderOpaqueBars_ = extends; }
    // Containers inset a scroll view that fills the view, so that its content begins below the bars.
    bool automaticallyAdjustsScrollViewInsets() const { return adjustsScrollViewInsets_; }
    void setAutomaticallyAdjustsScrollViewInsets(bool adjusts) { adjustsScrollViewInsets_ = adjusts; }

    // Status bar and orientation, taken from the front controller
    virtual UIStatusBarStyle preferredStatusBarStyle() const { return UIStatusBarStyle::Default; }
    virtual bool prefersStatusBarHidden() const;
    virtual UIStatusBarAnimation preferredStatusBarUpdateAnimation() const { return UIStatusBarAnimation::Fade; }
    // A container returns the child that decides instead.
    virtual UIViewController *childViewControllerForStatusBarStyle() const { return nullptr; }
    virtual UIViewController *childViewControllerForStatusBarHidden() const { return nullptr; }
    void setNeedsStatusBarAppearanceUpdate();
    virtual bool shouldAutorotate() const { return true; }
    virtual unsigned supportedInterfaceOrientations() const;
    virtual UIInterfaceOrientation preferredInterfaceOrientationForPresentation() const;
    static void attemptRotationToDeviceOrientation();

    // Handles the user's escape action. Returns false if there is no way to leave the screen.
    virtual bool accessibilityPerformEscape();

    UIResponder *nextResponder() const override;

protected:
    UIWindow *responderWindow() const override;
    // The presentation style for the given traits.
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
    void followTextSettings(bool hasNewSize);
    void followTextSettingsIfCovered();

    std::shared_ptr<UIView> view_;
    std::shared_ptr<UILayoutSupport> topGuide_, bottomGuide_;
    UIViewController *parent_ = nullptr;
    std::vector<std::shared_ptr<UIViewController>> children_;
    std::shared_ptr<UIViewController> presented_;
    std::shared_ptr<UIPresentationController> presentation_; // set while this controller is presented
    Weak<UIViewControllerTransitionCoordinator> coordinator_;
    Weak<UIViewControllerTransitioningDelegate> transitioningDelegate_;
    std::optional<UITraitCollection> overrideTraits_;
    QString title_;
    QSizeF preferredContentSize_{0, 0};
    Qt::Edges extendedEdges_ = Qt::TopEdge | Qt::BottomEdge | Qt::LeftEdge | Qt::RightEdge;
    UIModalPresentationStyle modalPresentationStyle_ = UIModalPresentationStyle::FullScreen;
    UIModalTransitionStyle modalTransitionStyle_ = UIModalTransitionStyle::CoverVertical;
    int languageChanges_; // see UIView
    Appearance appearance_ = Appearance::Unseen;
    bool isAnimated_ = false;
    bool editing_ = false;
    bool hasAppearedInParent_ = false;
    bool definesPresentationContext_ = false;
    bool extendsUnderOpaqueBars_ = false;
    bool adjustsScrollViewInsets_ = true;
};
