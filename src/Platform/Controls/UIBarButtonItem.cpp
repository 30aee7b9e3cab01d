/*
 * Wraps what a bar shows for one item: a button made here, a view handed in, or nothing for a
 * space. button_ and view_ point to the same object when the item made its own button, and button_
 * is null otherwise. The title, image and text attributes therefore reach only an own button,
 * while enabling and tinting go through view_.
 */
#include "Platform/Controls/UIBarButtonItem.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIApplication.h"

namespace {

// A system button whose touches are judged by touchArea of its bounds instead of the button's
// usual test.
class BarButton : public UIButton
{
public:
    BarButton() : UIButton(UIButtonType::System) {}
    bool pointInside(const QPointF &point, const UIEvent *) const override
    {
        return touchArea(bounds()).contains(point);
    }
};

} // namespace

UIBarButtonItem::UIBarButtonItem(UIBarButtonItemStyle style, Action action)
    : action_(std::move(action)), button_(std::make_shared<BarButton>()), view_(button_)
{
    constexpr double fontSize = 17;
    const UIFontWeight weight = style == UIBarButtonItemStyle::Done ? UIFontWeight::Semibold : UIFontWeight::Regular;
    button_->titleLabel()->setFont(UIFont::systemFont(fontSize, weight));
    // Reads action_ at the time of the tap, so setAction also works for a button already made. The
    // copy keeps the function alive if it replaces the item's action while running.
    button_->onTap(guarded(this, [this] {
        if (const Action action = action_)
            action();
    }));
}

UIBarButtonItem::UIBarButtonItem(const QString &title, UIBarButtonItemStyle style, Action action)
    : UIBarButtonItem(style, std::move(action))
{
    button_->setTitle(title);
}

UIBarButtonItem::UIBarButtonItem(const UIImage &image, UIBarButtonItemStyle style, Action action)
    : UIBarButtonItem(style, std::move(action))
{
    button_->setImage(image);
}

UIBarButtonItem::UIBarButtonItem(UIBarButtonSystemItem item, Action action)
    : UIBarButtonItem(item == UIBarButtonSystemItem::Done ? UIBarButtonItemStyle::Done : UIBarButtonItemStyle::Plain,
                      std::move(action))
{
    using enum UIBarButtonSystemItem;
    const auto text = [](const char *english) { return UIApplication::shared().systemText(english); };
    const auto showIcon = [&](const char *name, const char *meaning) {
        button_->setImage(UIImage::named(name));
        // An icon has no title to be read aloud, so its meaning becomes the label.
        button_->setAccessibilityLabel(text(meaning));
    };
    switch (item) {
    case Done: button_->setTitle(text("Done")); break;
    case Cancel: button_->setTitle(text("Cancel")); break;
    case Add: showIcon("UIBarButtonItemAdd", "Add"); break;
    case Search: showIcon("UIBarButtonItemSearch", "Search"); break;
    case Action: showIcon("UIBarButtonItemAction", "Share"); break;
    case FlexibleSpace:
    case FixedSpace:
        // The delegated constructor has already made a button. Dropping both pointers turns the
        // item into a space, which size() then measures by width_ alone.
        button_.reset();
        view_.reset();
        isFlexible_ = item == FlexibleSpace;
    }
}

UIBarButtonItem::UIBarButtonItem(std::shared_ptr<UIView> customView) : view_(std::move(customView)) {}

QString UIBarButtonItem::title() const
{
    return button_ ? button_->title() : QString();
}

void UIBarButtonItem::setTitle(const QString &title)
{
    if (button_)
        button_->setTitle(title);
}

void UIBarButtonItem::setTitleTextAttributes(const TextAttributes &attributes, unsigned state)
{
    if (!button_)
        return;
    // The font applies to the title in every state, the colour only to the given one. An absent
    // attribute leaves the present look alone.
    if (attributes.font)
        button_->titleLabel()->setFont(*attributes.font);
    if (attributes.color)
        button_->setTitleColor(*attributes.color, state);
}

UIImage UIBarButtonItem::image() const
{
    return button_ ? button_->image() : UIImage();
}

void UIBarButtonItem::setImage(const UIImage &image)
{
    if (button_)
        button_->setImage(image);
}

bool UIBarButtonItem::isEnabled() const
{
    // Spaces and custom views that aren't controls give null here and count as enabled.
    const auto *control = dynamic_cast<const UIControl *>(view_.get());
    return !control || control->isEnabled();
}

void UIBarButtonItem::setEnabled(bool enabled)
{
    if (auto *control = dynamic_cast<UIControl *>(view_.get()))
        control->setEnabled(enabled);
}

QSizeF UIBarButtonItem::size() const
{
    if (!view_)
        return {width_, 0};
    // An own button is measured anew each time, since its title or image may have changed. A
    // custom view keeps the size it was given, and is asked for one only while its bounds are
    // empty.
    return button_ || view_->bounds().isEmpty() ? view_->sizeThatFits({}) : view_->bounds().size();
}

void UIBarButtonItem::setTintColor(const QColor &color)
{
    if (view_)
        view_->setTintColor(color);
}
