/*
 * Shows a text between a minus and a plus button. The control keeps no number itself: a tap calls
 * count() with -1 or 1, and show() sets the text and which buttons are enabled. For accessibility,
 * the three parts are hidden and the control answers for them, taking its value from the label and
 * passing increments and decrements to the buttons.
 */
#include "UI/Presentation/Forms/CounterControl.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/Presentation/Forms/RZStepperButton.h"

CounterControl::CounterControl(const QRectF &frame, const QSizeF &buttonSize, double overlap)
    : UIControl(frame), contentLabel_(std::make_shared<RZInsetLabel>()),
      minusButton_(std::make_shared<RZStepperButton>(RZStepperButtonType::Minus)),
      plusButton_(std::make_shared<RZStepperButton>(RZStepperButtonType::Plus))
{
    contentLabel_->setTextAlignment(TextAlignment::Center);
    minusButton_->onTap([this] { count(-1); });
    plusButton_->onTap([this] { count(1); });
    addConstrainedSubviews(*this, {contentLabel_, minusButton_, plusButton_});
    // This loop goes over the subviews, so it has to come after they are added.
    for (const auto &view : subviews()) {
        view->setIsAccessibilityElement(false);
        activate({view->centerY() == centerY()});
    }
    // The label reaches under or over each button by the overlap. In a control 120 wide with
    // buttons of 40 and an overlap of 5, it runs from 35 to 85 and is 50 wide instead of 40.
    activate({
        minusButton_->leading() == leading(),
        minusButton_->width() == buttonSize.width(),
        minusButton_->height() == buttonSize.height(),
        contentLabel_->leading() == minusButton_->trailing() - overlap,
        contentLabel_->trailing() == plusButton_->leading() + overlap,
        plusButton_->trailing() == trailing(),
        plusButton_->width() == buttonSize.width(),
        plusButton_->height() == buttonSize.height(),
    });
}

void CounterControl::show(const QString &text, bool canDecrease, bool canIncrease)
{
    contentLabel_->setText(text);
    minusButton_->setEnabled(canDecrease);
    plusButton_->setEnabled(canIncrease);
}

void CounterControl::accessibilityIncrement()
{
    // Activating the button, instead of calling count() here, keeps a single route for taps and
    // accessibility actions.
    plusButton_->accessibilityActivate();
}

void CounterControl::accessibilityDecrement()
{
    minusButton_->accessibilityActivate();
}

QString CounterControl::defaultAccessibilityValue() const
{
    return contentLabel_->text();
}
