#pragma once

#include "Platform/Foundation/Weak.h"

#include <QRectF>
#include <QStringList>

#include <optional>

class UIActionSheet;
class UIAlertController;
class UIView;

class UIActionSheetDelegate
{
public:
    virtual ~UIActionSheetDelegate() = default;
    virtual void actionSheetWillPresent(UIActionSheet &) {}
    virtual void actionSheetDidPresent(UIActionSheet &) {}
    // Called before the sheet is dismissed.
    virtual void actionSheetClickedButton(UIActionSheet &, int /*index*/) {}
    virtual void actionSheetWillDismiss(UIActionSheet &, int /*index*/) {}
    virtual void actionSheetDidDismiss(UIActionSheet &, int /*index*/) {}
};

// An action sheet whose buttons are identified by index, in insertion order. Keeps itself alive while shown.
class UIActionSheet : public Object
{
public:
    explicit UIActionSheet(const QString &title = {}, Weak<UIActionSheetDelegate> delegate = {});

    const QString &title() const { return title_; }
    void setDelegate(Weak<UIActionSheetDelegate> delegate) { delegate_ = std::move(delegate); }
    const Weak<UIActionSheetDelegate> &delegate() const { return delegate_; }

    virtual int addButtonWithTitle(const QString &title);
    int numberOfButtons() const { return int(buttons_.size()); }
    QString buttonTitleAtIndex(int index) const { return buttons_.value(index); }
    // -1 if there is none. A touch outside the sheet also reports this index.
    int cancelButtonIndex() const { return cancelIndex_; }
    void setCancelButtonIndex(int index) { cancelIndex_ = index; }
    int destructiveButtonIndex() const { return destructiveIndex_; }
    void setDestructiveButtonIndex(int index) { destructiveIndex_ = index; }

    void showInView(UIView &view) { show(view, std::nullopt, true); }
    // On tablets it points at the rectangle.
    void showFromRect(const QRectF &rect, UIView &inView, bool animated) { show(inView, rect, animated); }
    // Reports the index at once, without actionSheetClickedButton().
    void dismissWithClickedButtonIndex(int index, bool animated);
    bool isVisible() const { return controller_ != nullptr; }

protected:
    // Called after the view with the buttons has been laid out.
    virtual void sheetDidLayoutSubviews(UIView &) {}

private:
    class Controller;

    void show(UIView &view, const std::optional<QRectF> &rect, bool animated);
    void willEnd(int index);
    void ended(int index);

    QString title_;
    QStringList buttons_;
    int cancelIndex_ = -1, destructiveIndex_ = -1;
    Weak<UIActionSheetDelegate> delegate_;
    Weak<UIAlertController> controller_; // owns this sheet while it is shown
};
