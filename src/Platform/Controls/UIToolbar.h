/*
 * Declares a bar that keeps its items in reading order and leaves its look to a background view,
 * to which the colour, translucency and image setters forward.
 */
#pragma once

#include "Platform/Controls/UIBarBackground.h"
#include "Platform/Controls/UIBarButtonItem.h"

// A row of items at the bottom of a screen or above the keyboard.
class UIToolbar : public UIView
{
public:
    using Items = std::vector<std::shared_ptr<UIBarButtonItem>>;

    explicit UIToolbar(const QRectF &frame = {});

    const Items &items() const { return items_; }
    void setItems(const Items &items) { setItems(items, false); }
    // The overload without animated forwards here, so an override handles both.
    virtual void setItems(const Items &items, bool animated);

    void setBarTintColor(const QColor &color) { background_->setBarTintColor(color); }
    bool isTranslucent() const { return background_->isTranslucent(); }
    void setTranslucent(bool translucent) { background_->setTranslucent(translucent); }
    void setBackgroundImage(const UIImage &image) { background_->setImage(image); }
    void setShadowImage(const UIImage &image) { background_->setShadowImage(image); }

    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

protected:
    unsigned defaultAccessibilityTraits() const override { return TraitToolbar; }

private:
    std::shared_ptr<UIBarBackground> background_;
    // Shared with the caller; the toolbar adds the items' views as subviews and finds them through
    // this list when they are replaced.
    Items items_;
};
