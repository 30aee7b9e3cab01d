/*
 * Stacks an image and a message, and switches between a column and a row with the vertical size
 * class. The constructor creates the views and the width constraint, so the setters work before
 * the view is loaded. loadView() makes the stack the view, and arrange() sets axis and width then
 * and after trait changes.
 */
#include "UI/Presentation/Popups/RZPopupAlertController.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double margin = 24;

RZPopupAlertController::RZPopupAlertController(const UIImage &image, const QString &message)
    : alertImageView_(std::make_shared<UIImageView>(image)), alertMessageLabel_(std::make_shared<UILabel>()),
      stack_(rowOf({alertImageView_, alertMessageLabel_}, margin, UIStackViewAlignment::Center)),
      width_((stack_->width() == 0).withPriority(UILayoutPriorityRequired - 1))
{
    alertMessageLabel_->setFont(resvanaTitleLight());
    alertMessageLabel_->setTextColor(resvanaGrayColor01());
    alertMessageLabel_->setTextAlignment(TextAlignment::Center);
    alertMessageLabel_->setNumberOfLines(0);
    setAlertImage(image);
    setAlertMessage(message);
}

const UIImage &RZPopupAlertController::alertImage() const
{
    return alertImageView_->image();
}

void RZPopupAlertController::setAlertImage(const UIImage &image)
{
    alertImageView_->setImage(image);
    // A hidden view drops out of the stack, so the message isn't pushed aside by an empty slot and
    // its spacing.
    alertImageView_->setHidden(image.isNull());
}

const QString &RZPopupAlertController::alertMessage() const
{
    return alertMessageLabel_->text();
}

void RZPopupAlertController::setAlertMessage(const QString &message)
{
    alertMessageLabel_->setText(message);
}

void RZPopupAlertController::loadView()
{
    stack_->setLayoutMargins({margin, margin, 8, margin});
    stack_->setLayoutMarginsRelativeArrangement(true);
    alertImageView_->setContentHuggingPriority(UILayoutPriorityDefaultHigh, UILayoutConstraintAxis::Horizontal);
    setView(stack_);
    arrange();
    width_->setActive(true);
}

void RZPopupAlertController::arrange()
{
    const bool isLow = traitCollection().verticalSizeClass == UIUserInterfaceSizeClass::Compact;
    stack_->setAxis(isLow ? UILayoutConstraintAxis::Horizontal : UILayoutConstraintAxis::Vertical);
    // The constraint is one step below required, so a narrow popup wins: a 320 wide screen leaves
    // it 320 - 2 * 20 = 280.
    width_->setConstant(isLow ? 480 : 335);
}
