#pragma once

#include "Platform/Containers/Alerts/UIAlertAction.h"
#include "Platform/Views/Presentation/UIPopoverPresentationController.h"
#include "Platform/Views/Presentation/UIViewControllerTransitioningDelegate.h"
#include "Platform/Views/UIViewController.h"

class UITextField;

enum class UIAlertControllerStyle { ActionSheet, Alert };

// An alert in the centre of the screen, or an action sheet at the bottom (a popover on tablets).
class UIAlertController : public UIViewController,
                          public UIViewControllerTransitioningDelegate,
                          public UIPopoverPresentationControllerDelegate
{
public:
    using Action = std::shared_ptr<UIAlertAction>;

    UIAlertController(const QString &title, const QString &message, UIAlertControllerStyle preferredStyle);
    ~UIAlertController() override;

    const QString &message() const { return message_; }
    void setMessage(const QString &message);
    void setTitle(const QString &title) override;
    UIAlertControllerStyle preferredStyle() const { return style_; }

    // At most one action has the cancel style. The chosen action runs after the alert has been dismissed.
    const std::vector<Action> &actions() const { return actions_; }
    void addAction(const Action &action) { actions_.push_back(action); }

    // Alerts only, not action sheets. The first field becomes first responder.
    void addTextField(const std::function<void(UITextField &)> &configure = {});
    const std::vector<std::shared_ptr<UITextField>> &textFields() const { return textFields_; }

    void loadView() override;
    void viewWillAppear(bool animated) override;
    UIModalPresentationStyle modalPresentationStyle() const override;
    UIViewControllerTransitioningDelegate *transitioningDelegate() override { return this; }
    bool keyPressed(const QKeyEvent &event) override;
    // Runs the cancel action. Without one, the alert stays open.
    bool accessibilityPerformEscape() override;

protected:
    UIModalPresentationStyle presentationStyleIn(const UITraitCollection &traits) override;
    // Called when an action is chosen, before the dismissal.
    virtual void willRun(const Action &) {}
    // Called when a touch outside closes a popover that has no cancel action.
    virtual void didDismissWithoutAction() {}

private:
    class View;

    std::shared_ptr<UIPresentationController>
    presentationControllerForPresentedViewController(const Controller &presented, const Controller &presenting,
                                                     const Controller &source) override;
    void popoverPresentationControllerDidDismissPopover(UIPopoverPresentationController &) override;
    Action cancelAction() const;
    void returnPressedIn(const UITextField &field);
    void choose(const Action &action);

    QString message_;
    const UIAlertControllerStyle style_;
    std::vector<Action> actions_;
    std::vector<std::shared_ptr<UITextField>> textFields_;
    std::shared_ptr<View> alertView_;
    bool isInPopover_ = false;
    bool isChosen_ = false;
};
