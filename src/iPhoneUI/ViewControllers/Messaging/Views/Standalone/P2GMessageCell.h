/*
 * Declares a base card and two cells that extend it, one for each side of a conversation. The base
 * owns the common views and lends its stacks to the subclasses, which add their own views once, in
 * their constructors. After that, setMessage only changes content and visibility, so a cell can be
 * reused for many messages.
 */
#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageRow.h"

class P2GDecisionButtons;
class P2GLinkLabel;
class UIActivityIndicatorView;
class UIButton;
class UIStackView;

// Self-sizing message cards that need no thread around them: a date, a picture, and a bubble with the text and details.
class MessageCard : public UITableViewCell
{
public:
    void setIconImage(const UIImage &image);
    void setSelected(bool selected, bool animated = false) override;

protected:
    // Protected, because a card is only made through a subclass, which chooses the two bubble
    // colours.
    MessageCard(UITableViewCellStyle style, const QString &reuseIdentifier, const QColor &color,
                const QColor &selectedColor);

    // Fills the parts common to both cells. The message must not be null.
    void showMessage(const std::shared_ptr<P2GMessage> &message, bool displaysTimestampHeader);
    // Null until showMessage has been called.
    const std::shared_ptr<P2GMessage> &message() const { return message_; }
    const std::shared_ptr<UIStackView> &bubbleContentView() const { return bubbleContentView_; }
    const std::shared_ptr<UIStackView> &row() const { return row_; }
    const std::shared_ptr<UIStackView> &column() const { return column_; }

private:
    const QColor color_, selectedColor_;
    std::shared_ptr<P2GMessage> message_;
    const std::shared_ptr<UILabel> timestampLabel_;
    const std::shared_ptr<UIImageView> iconImageView_;
    const std::shared_ptr<P2GLinkLabel> messageLabel_;
    const std::shared_ptr<UIView> bubble_;
    // Members are initialized in the order of declaration. These stacks are built from the views
    // above, and column_ from row_, so they must stay last and in this order.
    const std::shared_ptr<UIStackView> bubbleContentView_, row_, column_;
};

// A message of the property, with the stage of the request in it. Shown only in the catalogue.
class P2GMessageCell : public MessageCard
{
public:
    P2GMessageCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    // Without a submittedRequestStatus, the status and the buttons are left out. The buttons are
    // open only while the request waits for the guest's response.
    void setMessage(const std::shared_ptr<P2GMessage> &message, bool displaysTimestampHeader,
                    std::optional<SubmittedRequestStatus> submittedRequestStatus,
                    const QString &submittedRequestStatusDescription, bool disabled);
    void setReplyButtonTappedBlock(std::function<void(bool accepted)> block);

private:
    const std::shared_ptr<UILabel> senderLabel_, requestStatusLabel_;
    const std::shared_ptr<P2GDecisionButtons> acceptDeclineButtons_;
};

// A message of the guest, with its sending status.
class P2GUserMessageCell : public MessageCard
{
public:
    P2GUserMessageCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    void setMessage(const std::shared_ptr<P2GMessage> &message, P2GMessageSendingStatus sendingStatus,
                    bool displaysTimestampHeader, const QString &averageResponseTimeString, bool disabled);

    // Called when the error button is tapped, which is visible only after sending has failed. It
    // may be empty.
    std::function<void()> messageSendErrorButtonBlock;

private:
    const std::shared_ptr<UILabel> sendingStatusLabel_, averageResponseTimeLabel_;
    const std::shared_ptr<UIActivityIndicatorView> activityIndicator_;
    const std::shared_ptr<UIButton> messageSendErrorButton_;
};
