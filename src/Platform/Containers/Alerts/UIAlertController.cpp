/*
 * Builds an alert or action sheet from its actions and text fields, and runs the chosen action
 * once the controller has been dismissed. loadView() creates the boxes and adds the fields;
 * viewWillAppear() turns the actions into buttons, so an action added later gets no button until
 * the next appearance. Buttons, Return, Escape and the presentation controller's callback lead to
 * choose(), while a closed popover reports through its delegate method. presentationStyleIn()
 * stores in isInPopover_ whether a sheet is a popover, and must do so before viewWillAppear()
 * reads it.
 */
#include "Platform/Containers/Alerts/UIAlertController.h"

#include "Platform/Containers/Alerts/AlertBox.h"
#include "Platform/Containers/Alerts/AlertPresentationController.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/Gestures/HastyTaps.h"

#include <QKeyEvent>

// The alert box and, for an action sheet, a second box below it with the cancel button.
class UIAlertController::View : public UIView
{
public:
    explicit View(AlertBox::Look look)
        : box(std::make_shared<AlertBox>(look)), cancelBox(std::make_shared<AlertBox>(look))
    {
        addSubview(box);
        addSubview(cancelBox);
    }

    QSizeF sizeThatFits(const QSizeF &size) const override
    {
        return {size.width(), box->sizeThatFits(size).height() + heightOfCancel(size.width())};
    }
    // With a cancel box 44 high, heightOfCancel() gives 52: in a view 300 high the main box gets
    // 248 and the cancel box starts at 256. If the cancel box needs no height, the main box fills
    // the view and the maximum keeps the other height at 0 instead of -8.
    void layoutSubviews() override
    {
        const double width = bounds().width(), height = bounds().height(), cancel = heightOfCancel(width);
        box->setFrame({0, 0, width, height - cancel});
        cancelBox->setFrame({0, height - cancel + gap, width, std::max(0.0, cancel - gap)});
    }

    bool canBecomeFirstResponder() const override { return true; }
    bool keyPressed(const QKeyEvent &event) override
    {
        const bool isReturn = event.key() == Qt::Key_Return || event.key() == Qt::Key_Enter;
        if (!isReturn || !returnPressed)
            return UIView::keyPressed(event);
        // The copy keeps the callable alive even if the call replaces returnPressed or releases
        // this view.
        const auto press = returnPressed;
        press();
        return true;
    }

    const std::shared_ptr<AlertBox> box, cancelBox;
    std::function<void()> returnPressed;

private:
    static constexpr double gap = 8;

    double heightOfCancel(double width) const
    {
        const double height = cancelBox->sizeThatFits({width, 0}).height();
        return height > 0 ? height + gap : 0;
    }
};

UIAlertController::UIAlertController(const QString &title, const QString &message,
                                     UIAlertControllerStyle preferredStyle)
    : message_(message), style_(preferredStyle)
{
    UIViewController::setTitle(title);
}

UIAlertController::~UIAlertController() = default;

void UIAlertController::setTitle(const QString &title)
{
    UIViewController::setTitle(title);
    // Before loadView() there is no box to update; loadView() reads the stored title and message
    // itself.
    if (alertView_)
        alertView_->box->setTexts(title, message_);
}

void UIAlertController::setMessage(const QString &message)
{
    message_ = message;
    if (alertView_)
        alertView_->box->setTexts(title(), message_);
}

void UIAlertController::loadView()
{
    alertView_ =
        std::make_shared<View>(style_ == UIAlertControllerStyle::Alert ? AlertBox::Look::Alert : AlertBox::Look::Sheet);
    alertView_->box->setTexts(title(), message_);
    for (const auto &field : textFields_)
        alertView_->box->addField(field);
    setView(alertView_);
}

void UIAlertController::addTextField(const std::function<void(UITextField &)> &configure)
{
    const auto field = std::make_shared<UITextField>();
    field->setBorderStyle(UITextBorderStyle::RoundedRect);
    field->setFont(UIFont::systemFont(14));
    // A raw pointer is captured because the callback is registered on the field itself; a shared
    // one would make the field keep itself alive.
    field->on(EditingDidEndOnExit, [this, field = field.get()] { returnPressedIn(*field); });
    // Runs after the defaults are set, so the caller can override the border and the font.
    if (configure)
        configure(*field);
    textFields_.push_back(field);
    if (alertView_)
        alertView_->box->addField(field);
}

// Focuses the next field; in the last field, triggers the default action.
void UIAlertController::returnPressedIn(const UITextField &field)
{
    if (&field != textFields_.back().get()) {
        // The last field was ruled out above, so the field found here has a successor.
        const auto own = std::ranges::find(textFields_, &field, &std::shared_ptr<UITextField>::get);
        (*std::next(own))->becomeFirstResponder();
        return;
    }
    // The default action is the only one besides the cancel action. With Cancel and OK it is OK;
    // with Cancel, Yes and No the count is 2 and Return chooses nothing.
    const auto isAnswer = [this](const Action &action) { return action != cancelAction(); };
    const Action answer =
        std::ranges::count_if(actions_, isAnswer) == 1 ? *std::ranges::find_if(actions_, isAnswer) : nullptr;
    if (answer && answer->isEnabled())
        choose(answer);
}

void UIAlertController::viewWillAppear(bool)
{
    // Text fields take precedence: Return then goes through returnPressedIn(), and the
    // single-action shortcut below is not installed.
    if (!textFields_.empty()) {
        if (const auto change = transitionCoordinator())
            change->animateAlongsideTransition(
                [field = textFields_.front()](auto &) { field->becomeFirstResponder(); });
    } else if (style_ == UIAlertControllerStyle::Alert && actions_.size() == 1) {
        alertView_->returnPressed = [this] {
            HastyTaps::shared().screenLeftByKey();
            choose(actions_.front());
        };
        if (const auto change = transitionCoordinator())
            change->animateAlongsideTransition([alert = alertView_](auto &) { alert->becomeFirstResponder(); });
    }
    const Action cancel = cancelAction();
    const bool isSheet = style_ == UIAlertControllerStyle::ActionSheet;
    // Sheet buttons are 3 points larger than the headline font, for example 20 where the headline
    // is 17. The lambda ignores the size passed to it and asks for the preferred font.
    const UIFont font = isSheet
        ? UIFont::scaledFont(UIFont().fontDescriptor(),
                             [](double, UIContentSizeCategory) {
                                 return UIFont::preferredFont(UIFontTextStyle::Headline).pointSize() + 3;
                             })
        : UIFont::preferredFont(UIFontTextStyle::Headline);
    const auto makeButton = [&](const Action &action) {
        const auto weight = action == cancel ? UIFontWeight::Semibold : UIFontWeight::Regular;
        const auto button =
            std::make_shared<AlertButton>(action, font.withFace(UIFont::systemFont(0, weight).fontDescriptor()));
        button->onTap([this, action] { choose(action); });
        return button;
    };
    AlertBox::Buttons buttons;
    for (const Action &action : actions_) {
        if (action != cancel)
            buttons.push_back(makeButton(action));
    }
    // Side by side, the cancel button comes first. Popovers have none: a touch outside cancels.
    if (cancel && isSheet && !isInPopover_)
        alertView_->cancelBox->setButtons({makeButton(cancel)});
    else if (cancel && !isSheet)
        buttons.insert(buttons.begin(), makeButton(cancel));
    alertView_->box->setButtons(buttons);
    // Measured after the buttons are set, because they add to the height. The width is fixed at
    // 304.
    if (isInPopover_)
        setPreferredContentSize(alertView_->sizeThatFits({304, 0}));
}

// Returns the first action with the cancel style, or null.
UIAlertController::Action UIAlertController::cancelAction() const
{
    const auto cancel =
        std::ranges::find(actions_, UIAlertActionStyle::Cancel, [](const Action &action) { return action->style(); });
    return cancel == actions_.end() ? nullptr : *cancel;
}

// Cancels at once, even while the user types in the alert.
bool UIAlertController::keyPressed(const QKeyEvent &event)
{
    return event.key() == Qt::Key_Escape ? accessibilityPerformEscape() : UIViewController::keyPressed(event);
}

bool UIAlertController::accessibilityPerformEscape()
{
    if (const Action cancel = cancelAction()) {
        HastyTaps::shared().screenLeftByKey();
        choose(cancel);
    } else if (isInPopover_) {
        UIViewController::accessibilityPerformEscape();
    }
    // Escape counts as handled even when there is no cancel action and the alert stays open.
    return true;
}

// Dismisses first and runs the action from the completion callback. isChosen_ is cleared just
// before the action runs, so its handler may present this controller again and a new choice will
// be accepted.
void UIAlertController::choose(const Action &action)
{
    // Ignore a second tap during dismissal.
    if (std::exchange(isChosen_, true))
        return;
    // The completion callback holds this reference, so the controller outlives its removal from
    // the screen until the action has run.
    const auto keptAlive = shared_from_this();
    willRun(action);
    presentingViewController()->dismissViewController(true, [this, keptAlive, action] {
        isChosen_ = false;
        action->run();
    });
}

// Presentation

UIModalPresentationStyle UIAlertController::modalPresentationStyle() const
{
    return style_ == UIAlertControllerStyle::ActionSheet ? UIModalPresentationStyle::Popover
                                                         : UIModalPresentationStyle::Custom;
}

// A sheet becomes a popover only if the traits are not compact; otherwise it uses the custom
// presentation, as alerts do. The result is evaluated anew on each call and kept for the button
// layout and Escape.
UIModalPresentationStyle UIAlertController::presentationStyleIn(const UITraitCollection &traits)
{
    isInPopover_ = style_ == UIAlertControllerStyle::ActionSheet && !traits.isCompact();
    if (!isInPopover_)
        return UIModalPresentationStyle::Custom;
    popoverPresentationController()->setDelegate(Weak<UIAlertController>(this));
    return UIModalPresentationStyle::Popover;
}

std::shared_ptr<UIPresentationController>
UIAlertController::presentationControllerForPresentedViewController(const Controller &presented,
                                                                    const Controller &presenting, const Controller &)
{
    const bool isSheet = style_ == UIAlertControllerStyle::ActionSheet;
    // The callback acts only for a sheet with a cancel action. An alert, or a sheet without one,
    // stays open.
    return std::make_shared<AlertPresentationController>(presented, presenting, isSheet, [this, isSheet] {
        if (isSheet && cancelAction())
            choose(cancelAction());
    });
}

// The popover is already gone, so the cancel action runs directly; choose() would start another
// dismissal. willRun() is still called first, as it is there.
void UIAlertController::popoverPresentationControllerDidDismissPopover(UIPopoverPresentationController &)
{
    if (const Action cancel = cancelAction()) {
        willRun(cancel);
        cancel->run();
    } else {
        didDismissWithoutAction();
    }
}
