/*
 * Declares the view of a single key, whose action and look are fixed for its lifetime while label,
 * pressed state and usable state change.
 */
#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/TextInput/Keyboard/KeyboardKey.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/UIView.h"

// Draws one key. KeyboardView handles the touches.
class KeyView : public UIView
{
public:
    // Sign and PadSign have a light face, Call takes the tint colour, and the Pad looks are drawn
    // flat with hairlines.
    enum class Look { Sign, Command, Call, PadSign, PadCommand };

    struct Label
    {
        QString title;
        UIImage icon;
        QString name; // the accessibility label, if it differs from the title
    };

    KeyView(const KeyboardKey &key, Look look, std::function<void()> press);

    const KeyboardKey &key() const { return key_; }
    void setLabel(const Label &label);
    void setPressed(bool pressed);
    void setUsable(bool usable);
    bool isUsable() const { return usable_; }

    void drawRect(QPainter &painter, const QRectF &rect) override;
    bool accessibilityActivate() override;

protected:
    // The empty corner of a number pad has the action None and is skipped by accessibility.
    bool isElementByDefault() const override { return key_.action != KeyAction::None; }
    QString defaultAccessibilityLabel() const override { return label_.name.isEmpty() ? label_.title : label_.name; }
    unsigned defaultAccessibilityTraits() const override
    {
        // The negation yields 0 or 1, so TraitNotEnabled is added just for an unusable key.
        return TraitButton | TraitKeyboardKey | !usable_ * TraitNotEnabled;
    }

private:
    QColor faceColor() const;

    const KeyboardKey key_;
    const Look look_;
    const std::function<void()> press_;
    Label label_;
    bool pressed_ = false;
    bool usable_ = true;
};
