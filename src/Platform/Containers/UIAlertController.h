#pragma once

#include "Platform/Containers/UIAlertAction.h"
#include "Platform/Views/UIPopoverPresentationController.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIViewControllerTransitioningDelegate.h"

class UITextField;

enum class UIAlertControllerStyle { ActionSheet, Alert };

// Says something and lets the traveller choose: in the middle of the screen, or in a sheet at its foot, which on
// tablets is a popover.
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

    // An alert has one action of the cancel style at most. What is chosen runs when the alert is gone.
    const std::vector<Action> &actions() const { return actions_; }
    void addAction(const Action &action) { actions_.push_back(action); }

    // Alerts alone have fields. The first one gets the keyboard.
    void addTextField(const std::function<void(UITextField &)> &configure = {});
    const std::vector<std::shared_ptr<UITextField>> &textFields() const { return textFields_; }

    void loadView() override;
    void viewWillAppear(bool animated) override;
    UIModalPresentationStyle modalPresentationStyle() const override;
    UIViewControllerTransitioningDelegate *transitioningDelegate() override { return this; }
    // Cancels; where that isn't offered, one of the actions has to be chosen.
    bool accessibilityPerformEscape() override;

protected:
    UIModalPresentationStyle presentationStyleIn(const UITraitCollection &traits) override;
    // An action was chosen; it runs when the alert is gone.
    virtual void willRun(const Action &) {}
    // A touch beside a popover has closed it, and there is no action for that.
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
