/*
 * Declares a toolbar that reports presses of its buttons through a delegate interface, passing the
 * pressed item along. Which items are visible follows from the enabled states of the two arrows.
 */
#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Controls/UIToolbar.h"

class KeyboardAccessoryToolbarDelegate
{
public:
    virtual ~KeyboardAccessoryToolbarDelegate() = default;
    virtual void didPressNextButton(UIBarButtonItem &button) = 0;
    virtual void didPressPreviousButton(UIBarButtonItem &button) = 0;
    virtual void didPressDoneButton(UIBarButtonItem &button) = 0;
};

// A keyboard toolbar with previous and next buttons. Shows only "done" when there is no other field.
class KeyboardAccessoryToolbar : public UIToolbar
{
public:
    explicit KeyboardAccessoryToolbar(const QRectF &frame = {});

    void setToolBarDelegate(Weak<KeyboardAccessoryToolbarDelegate> delegate) { delegate_ = std::move(delegate); }
    // The state is kept in the item itself, so no separate flag can get out of step with it.
    bool previousEnabled() const { return previous_->isEnabled(); }
    void setPreviousEnabled(bool enabled);
    bool nextEnabled() const { return next_->isEnabled(); }
    void setNextEnabled(bool enabled);

private:
    using Press = void (KeyboardAccessoryToolbarDelegate::*)(UIBarButtonItem &);

    std::shared_ptr<UIBarButtonItem> makeItem(TranslationTag title, UIBarButtonItemStyle style, Press press);
    void updateItems();

    Weak<KeyboardAccessoryToolbarDelegate> delegate_;
    // Held here as well, because the arrows must survive while the toolbar's list of items leaves
    // them out.
    std::shared_ptr<UIBarButtonItem> previous_, next_, space_, done_;
};
