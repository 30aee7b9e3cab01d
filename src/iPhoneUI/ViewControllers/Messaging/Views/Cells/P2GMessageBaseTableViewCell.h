#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/MessageRowLayout.h"

class P2GLinkLabel;
class UIActivityIndicatorView;
class UIButton;
class UIImageView;
struct UIMenuItem;

// A message's bubble with its date, avatar and footer. A long press offers to copy the text. Subclasses add what the
// guest can do with the message.
class P2GMessageBaseTableViewCell : public UITableViewCell
{
public:
    P2GMessageBaseTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    static double heightForRow(const P2GMessageRow &row, double width) { return MessageRowLayout(row, width).height; }

    // Null message before the first setRow().
    const P2GMessageRow &row() const { return row_; }
    virtual void setRow(const P2GMessageRow &row);
    // The sender's picture, which the first bubble of a run shows.
    void setIconImage(const UIImage &image);

    // A tap on the bubble, but not on a link or a button in it.
    std::function<void()> contentTappedBlock;
    // A tap on the button of a message that couldn't be sent.
    std::function<void()> messageSendErrorButtonBlock;
    // What a popover about the failure points at.
    QRectF rectForSendErrorActionSheet() const;

    void prepareForReuse() override;
    void layoutSubviews() override;
    QSizeF systemLayoutSizeFitting(const QSizeF &target, float horizontalPriority, float verticalPriority) override;
    bool canBecomeFirstResponder() const override { return true; }
    bool canPerformAction(UIEditAction action) const override;
    void copy() override;

protected:
    virtual MessageRowLayout layoutForWidth(double width) const { return {row_, width}; }
    // Shows the button beside the bubble, or hides it. Not called for a message that couldn't be sent.
    virtual void configureActionButton(UIButton &button);
    // What the menu offers besides copying.
    virtual std::vector<UIMenuItem> menuItems();
    // The view fills the space for the decision, below the text.
    void setDecisionView(const std::shared_ptr<UIView> &view);
    const std::shared_ptr<P2GLinkLabel> &messageLabel() const { return messageLabel_; }

private:
    void showTexts();
    void showBubble();
    void showAction();
    void onShowMenu();
    void unhighlight();
    bool isBubbleOnRight() const;

    P2GMessageRow row_;
    const std::shared_ptr<UILabel> headerLabel_, nameLabel_, footerLabel_, templatedLabel_;
    const std::shared_ptr<UIImageView> avatarImageView_, bubbleImageView_;
    const std::shared_ptr<UIView> messageContentContainer_; // covers the bubble
    const std::shared_ptr<P2GLinkLabel> messageLabel_;
    const std::shared_ptr<UIView> translationDivider_, templatedLabelSeparator_;
    const std::shared_ptr<UIActivityIndicatorView> activityIndicator_;
    const std::shared_ptr<UIButton> actionButton_;
    std::shared_ptr<UIView> decisionView_;
    Subscription menuHides_;
};
