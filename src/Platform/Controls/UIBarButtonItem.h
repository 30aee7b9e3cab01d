#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/Text/TextAttributes.h"

class UIButton;

enum class UIBarButtonItemStyle { Plain, Done };
enum class UIBarButtonSystemItem { Done, Cancel, Add, Search, Action, FlexibleSpace, FixedSpace };

// Something to press, or a space, on a navigation bar or a toolbar. It makes the view that the bar shows.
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
    // Without its own the item has the bar's.
    void setTintColor(const QColor &color);
    // Of a fixed space; less than 0 draws its neighbours together.
    void setWidth(double width) { width_ = width; }

    const Action &action() const { return action_; }
    void setAction(Action action) { action_ = std::move(action); }

    bool isFlexibleSpace() const { return isFlexible_; }
    // Null for spaces. Assistive technology is told here what the item is called.
    const std::shared_ptr<UIView> &view() const { return view_; }
    // What the item takes up on a bar.
    QSizeF size() const;
    // Null when the item made its view itself.
    std::shared_ptr<UIView> customView() const { return button_ ? nullptr : view_; }

private:
    UIBarButtonItem(UIBarButtonItemStyle style, Action action);

    Action action_;
    std::shared_ptr<UIButton> button_;
    std::shared_ptr<UIView> view_;
    double width_ = 0;
    bool isFlexible_ = false;
};
