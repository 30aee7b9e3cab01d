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
    // A tap; the sheet is still there.
    virtual void actionSheetClickedButton(UIActionSheet &, int /*index*/) {}
    virtual void actionSheetWillDismiss(UIActionSheet &, int /*index*/) {}
    virtual void actionSheetDidDismiss(UIActionSheet &, int /*index*/) {}
};

// A sheet whose buttons are known by their index, in the order in which they were added. It lives on while it is shown.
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
    // -1 when there is none. The one that cancels also stands for a touch beside the sheet.
    int cancelButtonIndex() const { return cancelIndex_; }
    void setCancelButtonIndex(int index) { cancelIndex_ = index; }
    int destructiveButtonIndex() const { return destructiveIndex_; }
    void setDestructiveButtonIndex(int index) { destructiveIndex_ = index; }

    void showInView(UIView &view) { show(view, std::nullopt, true); }
    // On tablets it points at the rectangle.
    void showFromRect(const QRectF &rect, UIView &inView, bool animated) { show(inView, rect, animated); }
    bool isVisible() const { return controller_ != nullptr; }

protected:
    // The view with the buttons has been arranged.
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
