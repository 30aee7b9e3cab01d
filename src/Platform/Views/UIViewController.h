#pragma once

#include "Platform/Layout/UILayoutSupport.h"
#include "Platform/Views/UIView.h"

// Owns one screen, or a part of one: makes its view when first asked, and hears when it comes and goes.
class UIViewController : public UIResponder
{
public:
    UIViewController() = default;
    ~UIViewController() override;
    const Fields &fields() const override;

    const std::shared_ptr<UIView> &view();
    void setView(std::shared_ptr<UIView> view);
    bool isViewLoaded() const { return view_ != nullptr; }

    // What lies between the two isn't covered by bars. Whoever shows the bars sets their lengths.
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
    virtual void viewWillTransitionToSize(const QSizeF &size);

    // Containers tell their children of a coming or going that takes time; the two calls frame it.
    void beginAppearanceTransition(bool isAppearing, bool animated);
    void endAppearanceTransition();
    // Both at once.
    void setAppearance(bool isSeen, bool animated);
    bool isVisible() const { return appearance_ == Appearance::Seen; }

    UIViewController *parentViewController() const { return parent_; }
    const std::vector<std::shared_ptr<UIViewController>> &childViewControllers() const { return children_; }
    void addChildViewController(const std::shared_ptr<UIViewController> &child);
    void removeFromParentViewController();
    virtual void willMoveToParentViewController(UIViewController *) {}
    virtual void didMoveToParentViewController(UIViewController *) {}
    // False for containers that say themselves when their children appear.
    virtual bool shouldAutomaticallyForwardAppearanceMethods() const { return true; }
    virtual void preferredContentSizeDidChangeForChild(UIViewController &) {}

    UIResponder *nextResponder() const override;

protected:
    UIWindow *responderWindow() const override;

private:
    enum class Appearance { Unseen, Appearing, Seen, Disappearing };

    std::shared_ptr<UIView> view_;
    std::shared_ptr<UILayoutSupport> topGuide_, bottomGuide_;
    UIViewController *parent_ = nullptr;
    std::vector<std::shared_ptr<UIViewController>> children_;
    QString title_;
    QSizeF preferredContentSize_{0, 0};
    Appearance appearance_ = Appearance::Unseen;
    bool isAnimated_ = false;
};
