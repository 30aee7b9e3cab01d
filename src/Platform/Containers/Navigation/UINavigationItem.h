#pragma once

#include "Platform/Controls/UIBarButtonItem.h"

class UIViewController;

// What a navigation bar shows for one screen.
class UINavigationItem : public Object
{
public:
    using Items = std::vector<std::shared_ptr<UIBarButtonItem>>;
    using Item = std::shared_ptr<UIBarButtonItem>;

    explicit UINavigationItem(const QString &title = {}) : title_(title) {}

    const QString &title() const { return title_; }
    void setTitle(const QString &title) { set(title_, title, false); }
    // Replaces the title.
    const std::shared_ptr<UIView> &titleView() const { return titleView_; }
    void setTitleView(const std::shared_ptr<UIView> &view) { set(titleView_, view, false); }

    // The first one is the outermost.
    const Items &leftBarButtonItems() const { return leftItems_; }
    void setLeftBarButtonItems(const Items &items, bool animated = false) { set(leftItems_, items, animated); }
    const Items &rightBarButtonItems() const { return rightItems_; }
    void setRightBarButtonItems(const Items &items, bool animated = false) { set(rightItems_, items, animated); }
    Item leftBarButtonItem() const { return leftItems_.empty() ? nullptr : leftItems_.front(); }
    void setLeftBarButtonItem(const Item &item, bool animated = false);
    Item rightBarButtonItem() const { return rightItems_.empty() ? nullptr : rightItems_.front(); }
    void setRightBarButtonItem(const Item &item, bool animated = false);

    // The back button that the next screen shows for this one. If null, the title is used.
    const Item &backBarButtonItem() const { return backItem_; }
    void setBackBarButtonItem(const Item &item) { set(backItem_, item, false); }
    void setHidesBackButton(bool hides, bool animated = false) { set(hidesBackButton_, hides, animated); }
    // Left items replace the back button.
    bool showsBackButton() const { return !hidesBackButton_ && leftItems_.empty(); }

    // Used by UINavigationBar.
    Subscription observeAppearance(std::function<void(bool animated)> changed) const;

    const Fields &fields() const override;

private:
    template <class T>
    void set(T &member, const T &value, bool animated)
    {
        if (member == value)
            return;
        member = value;
        changesAnimated_ = animated;
        didChange("looks");
    }

    QString title_;
    std::shared_ptr<UIView> titleView_;
    Items leftItems_, rightItems_;
    Item backItem_;
    bool hidesBackButton_ = false;
    bool changesAnimated_ = false;
};

// The controller's item. Its title follows the controller's.
UINavigationItem &navigationItem(const UIViewController &controller);

// Starts and ends the controller's editing. Titled "Edit" or, while editing, "Done".
const std::shared_ptr<UIBarButtonItem> &editButtonItem(UIViewController &controller);
