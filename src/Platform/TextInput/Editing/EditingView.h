/*
 * Joins a view class with TextEditor, so that the view takes focus, keys, input method events and
 * edit actions and the editor carries them out. Taking and giving up focus each follow a fixed
 * order: checks, change of responder, redrawing of the text, then the did-callback. Subclasses
 * take part through the should and did hooks.
 */
#pragma once

#include "Platform/TextInput/Editing/TextEditor.h"
#include "Platform/TextInput/Editing/TextGesture.h"
#include "Platform/TextInput/Keyboard/KeyCommands.h"
#include "Platform/Views/UIWindow.h"

// Makes a view class editable by forwarding responder events to TextEditor.
template <class View>
class EditingView : public View, public TextEditor
{
public:
    EditingView(const QRectF &frame, std::shared_ptr<TextArea> area)
        : View(frame), TextEditor(std::move(area)), gesture_(std::make_shared<TextGesture>(*this))
    {
        this->addGestureRecognizer(gesture_);
    }
    // The gesture was given a reference to the TextEditor part, which is destroyed before the View
    // part that holds the recognizer.
    ~EditingView() override { this->removeGestureRecognizer(gesture_.get()); }

    std::shared_ptr<UIView> inputView() const override { return inputView_; }
    void setInputView(std::shared_ptr<UIView> view) { inputView_ = std::move(view); }
    std::shared_ptr<UIView> inputAccessoryView() const override { return inputAccessoryView_; }
    void setInputAccessoryView(std::shared_ptr<UIView> view) { inputAccessoryView_ = std::move(view); }

    bool canBecomeFirstResponder() const override { return takesKeyboard(); }
    bool becomeFirstResponder() override
    {
        // Already focused counts as success, without asking the hooks or calling didBeginEditing()
        // again.
        if (this->isFirstResponder())
            return true;
        UIWindow *const window = this->responderWindow();
        if (!window || !this->canBecomeFirstResponder() || !shouldBeginEditing())
            return false;
        // Lives until the function returns, so it also spans didBeginEditing() and a refusal by
        // the base class.
        const UIWindow::FocusChange change(*window);
        if (!View::becomeFirstResponder())
            return false;
        showText();
        didBeginEditing();
        return true;
    }
    // The place where shouldEndEditing() is asked; resignFirstResponder() below doesn't ask it
    // itself.
    bool canResignFirstResponder() const override { return shouldEndEditing(); }
    bool resignFirstResponder() override
    {
        if (!this->isFirstResponder())
            return true;
        const UIWindow::FocusChange change(*this->responderWindow());
        // Composing ends while the view is still first responder, and stays ended if the base
        // class then refuses.
        endComposing();
        if (!View::resignFirstResponder())
            return false;
        showText();
        didEndEditing();
        return true;
    }

    bool keyPressed(const QKeyEvent &event) override
    {
        // The first handler that returns true consumes the key, so edit keys win over key
        // commands, and those over moving the focus. The base class sees only what is left.
        return performEditKey(*this, event) || performKey(*this, event) || performFocusKey(*this, event)
            || View::keyPressed(event);
    }
    bool inputMethod(const QInputMethodEvent &event) override { return compose(event); }
    QVariant inputMethodQuery(Qt::InputMethodQuery query) const override { return answer(query); }

    bool canPerformAction(UIEditAction action) const override { return canEdit(action); }
    void cut() override { edit(UIEditAction::Cut); }
    void copy() override { edit(UIEditAction::Copy); }
    void select() override { edit(UIEditAction::Select); }
    void selectAll() override { edit(UIEditAction::SelectAll); }
    void paste() override { edit(UIEditAction::Paste); }

protected:
    // The editor asks for its view from const methods too but needs a mutable one.
    UIView &view() const override { return const_cast<EditingView &>(*this); }

    virtual bool shouldBeginEditing() { return true; }
    virtual void didBeginEditing() {}
    virtual bool shouldEndEditing() const { return true; }
    virtual void didEndEditing() {}

    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityValue() const override { return readableText(); }

private:
    std::shared_ptr<TextGesture> gesture_;
    std::shared_ptr<UIView> inputView_, inputAccessoryView_;
};
