#pragma once

#include "Platform/Controls/ControlsFixture.h"

#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/Views/UIScreen.h"

#include <QKeyEvent>

// Text fields with hardware and on-screen keyboard input.
class TextInputFixture : public ControlsFixture
{
protected:
    void type(const QString &text)
    {
        for (const QChar character : text)
            press(0, {}, character);
    }
    void press(int key, Qt::KeyboardModifiers modifiers = {}, const QString &text = {})
    {
        UIApplication::shared().sendKey(QKeyEvent(QEvent::KeyPress, key, modifiers, text));
    }

    // The position of the named on-screen key.
    QPointF keyOnScreen(const QString &name)
    {
        for (const auto &window : UIApplication::shared().windows()) {
            window->layoutIfNeeded();
            if (const UIView *key = find(*window, name))
                return key->convertRectTo(key->bounds(), nullptr).center();
        }
        ADD_FAILURE() << "no key " << qPrintable(name);
        return {};
    }
    void tapKeys(const QStringList &names)
    {
        for (const QString &name : names)
            tap(keyOnScreen(name));
    }

private:
    static const UIView *find(const UIView &view, const QString &name)
    {
        if (view.accessibilityLabel() == name && view.accessibilityTraits() & TraitButton)
            return &view;
        for (const auto &subview : view.subviews()) {
            if (const UIView *found = find(*subview, name))
                return found;
        }
        return nullptr;
    }
};
