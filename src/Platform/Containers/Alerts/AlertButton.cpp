/*
 * Shows an alert action's title as a button and follows the action's enabled state. Changes of
 * state or tint lead to show(), which picks the colours anew.
 */
#include "Platform/Containers/Alerts/AlertButton.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Gestures/HastyTaps.h"

static constexpr double titleMargin = 8;

AlertButton::AlertButton(std::shared_ptr<UIAlertAction> action, const UIFont &font)
    : action_(std::move(action)), label_(std::make_shared<UILabel>())
{
    label_->setText(action_->title());
    label_->setFont(font);
    label_->setTextAlignment(TextAlignment::Center);
    label_->setMinimumScaleFactor(0.6);
    // The button itself reads out the title, so the label would repeat it.
    label_->setIsAccessibilityElement(false);
    addSubview(label_);
    enabledChanged_ = action_->observe("enabled", [this] { setEnabled(action_->isEnabled()); });
    setEnabled(action_->isEnabled());
    if (action_->style() != UIAlertActionStyle::Cancel)
        ignoreHastyTaps(*this);
    // Sets the first colours, whether or not setEnabled() changed anything.
    show();
}

QSizeF AlertButton::sizeThatFits(const QSizeF &size) const
{
    // The margins count in the width only: a title 60 wide needs a button of 76.
    return label_->sizeThatFits(size) + QSizeF(2 * titleMargin, 0);
}

void AlertButton::layoutSubviews()
{
    label_->setFrame(inset(bounds(), titleMargin, 0));
}

void AlertButton::show()
{
    const bool isDestructive = action_->style() == UIAlertActionStyle::Destructive;
    label_->setTextColor(!isEnabled() ? QColor(153, 153, 153) : isDestructive ? QColor(255, 59, 48) : tintColor());
    setBackgroundColor(isHighlighted() ? QColor(228, 228, 230) : QColor(249, 249, 249));
}
