/*
 * Builds self-sizing message cards from nested stacks and fills them from a message. The base
 * class makes the column of date and row, with the picture and bubble in the row; the two
 * subclasses append their details to the bubble and, for the guest, swap picture and bubble. Each
 * setMessage first calls showMessage for the common parts and then sets its own, so that a reused
 * cell keeps no text or status from its previous message. The picture is set separately through
 * setIconImage.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Standalone/P2GMessageCell.h"

#include "Core/Messaging/Dates/P2GRelativeDateFormatter.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GDecisionMessageCell.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GLinkLabel.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageText.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/SendErrorButton.h"

// The line is one pixel thick whatever the screen: at scale 3 its height is a third of a point.
static std::shared_ptr<UIView> makeCardSeparator(const QColor &color)
{
    auto separator = std::make_shared<UIView>();
    separator->setBackgroundColor(color);
    activate({separator->height() == 1 / UIScreen::main().scale()});
    return separator;
}

MessageCard::MessageCard(UITableViewCellStyle style, const QString &reuseIdentifier, const QColor &color,
                         const QColor &selectedColor)
    : UITableViewCell(style, reuseIdentifier), color_(color), selectedColor_(selectedColor),
      timestampLabel_(styledLabel(resvanaBodySmallMedium(), resvanaGrayColor02())),
      iconImageView_(std::make_shared<UIImageView>()), messageLabel_(std::make_shared<P2GLinkLabel>()),
      bubble_(std::make_shared<UIView>()), bubbleContentView_(columnOf({messageLabel_}, 6)),
      row_(rowOf({iconImageView_, bubble_}, 6, UIStackViewAlignment::Top)),
      column_(columnOf({timestampLabel_, row_}, 6))
{
    // The table's own highlight is off, because setSelected marks the selection by the colour of
    // the bubble.
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    timestampLabel_->setTextAlignment(TextAlignment::Center);
    messageLabel_->setFont(resvanaSubtitleLight());
    messageLabel_->setTextColor(resvanaGrayColor01());
    messageLabel_->setTintColor(resvanaBrightBlueColor());
    iconImageView_->setClipsToBounds(true);
    // Half of the 35 points fixed below, which makes the picture a circle. The two numbers must
    // change together, and the clipping is needed for the image to follow the corners.
    iconImageView_->layer()->setCornerRadius(17.5);
    bubble_->setBackgroundColor(color);
    bubble_->layer()->setCornerRadius(12);
    addFillingSubview(*bubble_, bubbleContentView_, {8, 12, 8, 12});
    activate({iconImageView_->width() == 35, iconImageView_->height() == 35});
    addFillingSubview(*contentView(), column_, {6, 8, 6, 8});
}

// A null image hides the picture. The row then closes the gap, and the bubble gets the width.
void MessageCard::setIconImage(const UIImage &image)
{
    iconImageView_->setImage(image);
    iconImageView_->setHidden(image.isNull());
}

void MessageCard::setSelected(bool selected, bool animated)
{
    UITableViewCell::setSelected(selected, animated);
    bubble_->setBackgroundColor(selected ? selectedColor_ : color_);
}

// The message must not be null, as it is dereferenced at once. The date is set even when it is
// hidden.
void MessageCard::showMessage(const std::shared_ptr<P2GMessage> &message, bool displaysTimestampHeader)
{
    message_ = message;
    messageLabel_->setAttributedText(messageStringForMessage(*message));
    timestampLabel_->setText(timestampStringForMessage(*message));
    timestampLabel_->setHidden(!displaysTimestampHeader);
}

// The property's message

P2GMessageCell::P2GMessageCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : MessageCard(style, reuseIdentifier, resvanaGrayColor05(), resvanaGrayColor04()),
      senderLabel_(styledLabel(resvanaBodySmall(), resvanaGrayColor02())),
      requestStatusLabel_(styledLabel(resvanaBodySmall(), resvanaGrayColor(), 0)),
      acceptDeclineButtons_(std::make_shared<P2GDecisionButtons>())
{
    requestStatusLabel_->setTextAlignment(TextAlignment::Center);
    activate({acceptDeclineButtons_->height() == 35});
    // The order here is the order on screen, below the message text that the base class has
    // already put into the bubble.
    const std::shared_ptr<UIView> details[] = {makeCardSeparator(resvanaGrayColor03()), senderLabel_,
                                               requestStatusLabel_, acceptDeclineButtons_};
    for (const auto &detail : details)
        bubbleContentView()->addArrangedSubview(detail);
}

void P2GMessageCell::setMessage(const std::shared_ptr<P2GMessage> &message, bool displaysTimestampHeader,
                                std::optional<SubmittedRequestStatus> submittedRequestStatus,
                                const QString &submittedRequestStatusDescription, bool disabled)
{
    showMessage(message, displaysTimestampHeader);
    const QString time = P2GRelativeDateFormatter::localizedTimeOnlyStringFromDate(message->timestamp);
    // A time of "14:05" and the sender "Anna" give "14:05 Anna". With an empty sender, the trim
    // removes the space that the join leaves behind.
    senderLabel_->setText(QStringList{time, message->senderName}.join(' ').trimmed());
    // Without a status the label gets an empty string, which also clears the status of an earlier
    // message. The next step hides it, so that the stack leaves no gap.
    requestStatusLabel_->setAttributedText(
        submittedRequestStatus ? requestStatusString(*submittedRequestStatus, submittedRequestStatusDescription)
                               : AttributedString());
    requestStatusLabel_->setHidden(requestStatusLabel_->text().isEmpty());
    // Comparing an empty optional with a value gives false, so a message without a status ends up
    // with None, like one in any other stage.
    acceptDeclineButtons_->setDecision(submittedRequestStatus == SubmittedRequestStatus::WaitingForGuestResponse
                                           ? P2GMessageDecision::Open
                                           : P2GMessageDecision::None);
    // Fades what is in the bubble, but not the bubble's colour, the date or the picture, which lie
    // outside this stack.
    bubbleContentView()->setAlpha(disabled ? 0.3 : 1);
}

// Replaces any earlier block. It is kept by the buttons themselves, and setMessage leaves it
// alone, so a reused cell keeps it until another is set.
void P2GMessageCell::setReplyButtonTappedBlock(std::function<void(bool accepted)> block)
{
    acceptDeclineButtons_->replyButtonTappedBlock = std::move(block);
}

// The guest's message

P2GUserMessageCell::P2GUserMessageCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : MessageCard(style, reuseIdentifier, resvanaBrightBlueColor05(), resvanaBrightBlueColor04()),
      sendingStatusLabel_(styledLabel(resvanaBodySmall(), resvanaGrayColor())),
      averageResponseTimeLabel_(styledLabel(resvanaBodySmall(), resvanaGrayColor02(), 0)),
      activityIndicator_(std::make_shared<UIActivityIndicatorView>()),
      messageSendErrorButton_(std::make_shared<UIButton>())
{
    showSendErrorGlyph(*messageSendErrorButton_);
    // The block is looked up at the time of the tap, so it can be set or exchanged after
    // construction, and may be empty.
    messageSendErrorButton_->onTap([this] {
        if (messageSendErrorButtonBlock)
            messageSendErrorButtonBlock();
    });
    // The error button stays at its natural width, and spare room in the line goes to the other
    // views.
    messageSendErrorButton_->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    averageResponseTimeLabel_->setTextAlignment(TextAlignment::Center);
    // The guest's picture is at the other side.
    row()->insertArrangedSubview(row()->arrangedSubviews().back(), 0);
    bubbleContentView()->addArrangedSubview(makeCardSeparator(resvanaGrayColor02()));
    bubbleContentView()->addArrangedSubview(
        rowOf({sendingStatusLabel_, activityIndicator_, messageSendErrorButton_}, 6, UIStackViewAlignment::Center));
    // Added to the outer column and not to the bubble, so it stands below the card and isn't faded
    // with a disabled message.
    column()->addArrangedSubview(averageResponseTimeLabel_);
}

// The status decides what stands beside its text: Failed shows the error button, Sending runs the
// indicator, and any other status has neither.
void P2GUserMessageCell::setMessage(const std::shared_ptr<P2GMessage> &message, P2GMessageSendingStatus sendingStatus,
                                    bool displaysTimestampHeader, const QString &averageResponseTimeString,
                                    bool disabled)
{
    showMessage(message, displaysTimestampHeader);
    sendingStatusLabel_->setText(statusStringForMessage(*message, sendingStatus));
    messageSendErrorButton_->setHidden(sendingStatus != P2GMessageSendingStatus::Failed);
    // Both branches are needed, since a reused cell may still be animating for its previous
    // message.
    if (sendingStatus == P2GMessageSendingStatus::Sending)
        activityIndicator_->startAnimating();
    else
        activityIndicator_->stopAnimating();
    showOrHide(*averageResponseTimeLabel_, averageResponseTimeString);
    bubbleContentView()->setAlpha(disabled ? 0.75 : 1);
}
