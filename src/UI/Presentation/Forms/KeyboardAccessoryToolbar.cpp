/*
 * Creates the toolbar's four items once and routes each button press to a weakly held delegate
 * through a pointer to the matching method. Changing whether an arrow is enabled also recomputes
 * which items the toolbar shows.
 */
#include "UI/Presentation/Forms/KeyboardAccessoryToolbar.h"

#include "UI/DesignSystem/Labels/TranslatedText.h"

KeyboardAccessoryToolbar::KeyboardAccessoryToolbar(const QRectF &frame) : UIToolbar(frame)
{
    using enum UIBarButtonItemStyle;
    using Delegate = KeyboardAccessoryToolbarDelegate;
    previous_ = makeItem("previous"_tag, Plain, &Delegate::didPressPreviousButton);
    next_ = makeItem("next"_tag, Plain, &Delegate::didPressNextButton);
    space_ = std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FlexibleSpace);
    done_ = makeItem("done"_tag, Done, &Delegate::didPressDoneButton);
    updateItems();
}

std::shared_ptr<UIBarButtonItem> KeyboardAccessoryToolbar::makeItem(TranslationTag title, UIBarButtonItemStyle style,
                                                                    Press press)
{
    auto item = std::make_shared<UIBarButtonItem>(QString(), style);
    showTranslation(*item, title);
    // The item is captured as a raw pointer, because an action holding a shared pointer to its own
    // item would keep that item alive forever.
    item->setAction([this, press, item = item.get()] {
        if (delegate_)
            (delegate_.get()->*press)(*item);
    });
    return item;
}

void KeyboardAccessoryToolbar::setPreviousEnabled(bool enabled)
{
    previous_->setEnabled(enabled);
    updateItems();
}

void KeyboardAccessoryToolbar::setNextEnabled(bool enabled)
{
    next_->setEnabled(enabled);
    updateItems();
}

void KeyboardAccessoryToolbar::updateItems()
{
    // One enabled arrow is enough to keep both, so they don't come and go between the first field
    // and the last.
    if (previousEnabled() || nextEnabled())
        setItems({previous_, next_, space_, done_});
    else
        setItems({space_, done_});
}
