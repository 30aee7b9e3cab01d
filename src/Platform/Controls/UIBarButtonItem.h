#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/Text/TextAttributes.h"

class UIButton;

enum class UIBarButtonItemStyle { Plain, Done };
enum class UIBarButtonSystemItem { Done, Cancel, Add, Search, Action, FlexibleSpace, FixedSpace };

// A button or a space in a navigation bar or toolbar. Creates the view that the bar shows.
class UIBarButtonItem : public Object
{
public:
    using Action = std::function<void()>;

    explicit UIBarButtonItem(const QString &title, UIBarButtonItemStyle style = UIBarButtonItemStyle::Plain,
                             Action action = {});
    explicit UIBarButtonItem(const UIImage &image, UIBarButtonItemStyle style = UIBarButtonItemStyle::Plain,
                             Action action = {});
    explicit UIBarButtonItem(UIBarButtonSystemItem item, Action action = {});
    explicit UIBarButtonItem(std::shared_ptr<UIView> customView);

    QString title() const;
    virtual void setTitle(const QString &title);
    void setTitleTextAttributes(const TextAttributes &attributes, unsigned state = StateNormal);
    UIImage image() const;
    virtual void setImage(const UIImage &image);
    bool isEnabled() const;
    virtual void setEnabled(bool enabled);
    // Defaults to the bar's tint colour.
    void setTintColor(const QColor &color);
    // The width of a fixed space. A negative width moves its neighbours closer.
    void setWidth(double width) { width_ = width; }

    const Action &action() const { return action_; }
    void setAction(Action action) { action_ = std::move(action); }

    bool isFlexibleSpace() const { return isFlexible_; }
    // Null for spaces. Set the item's accessibility label on this view.
    const std::shared_ptr<UIView> &view() const { return view_; }
    // The item's size in a bar.
    QSizeF size() const;
    // Null if the item created its own view.
    std::shared_ptr<UIView> customView() const { return button_ ? nullptr : view_; }

private:
    UIBarButtonItem(UIBarButtonItemStyle style, Action action);

    Action action_;
    std::shared_ptr<UIButton> button_;
    std::shared_ptr<UIView> view_;
    double width_ = 0;
    bool isFlexible_ = false;
};
