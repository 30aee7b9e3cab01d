/*
 * Fills and places one message row: date, name, avatar, bubble, footer and the button beside the
 * bubble. setRow() stores the row first, since the texts, images and button are all read from it,
 * and then requests layout. layoutSubviews() and systemLayoutSizeFitting() both ask
 * layoutForWidth(), so a subclass that overrides it changes the frames and the measured height
 * together. A long press highlights the bubble and opens the copy menu; the highlight ends when
 * the menu hides or the cell is reused.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageBaseTableViewCell.h"

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Editing/UIMenuController.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/Views/Gestures/UILongPressGestureRecognizer.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GLinkLabel.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageText.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/SendErrorButton.h"

P2GMessageBaseTableViewCell::P2GMessageBaseTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier),
      headerLabel_(styledLabel(MessageRowLayout::smallFont(), resvanaGrayColor02())),
      nameLabel_(styledLabel(MessageRowLayout::smallFont(), resvanaGrayColor())),
      footerLabel_(styledLabel(MessageRowLayout::smallFont(), resvanaGrayColor(), 0)),
      templatedLabel_(styledLabel(resvanaBodySmall(), resvanaGrayColor02(), 0)),
      avatarImageView_(std::make_shared<UIImageView>()), bubbleImageView_(std::make_shared<UIImageView>()),
      messageContentContainer_(std::make_shared<UIView>()), messageLabel_(std::make_shared<P2GLinkLabel>()),
      translationDivider_(std::make_shared<UIView>()), templatedLabelSeparator_(std::make_shared<UIView>()),
      activityIndicator_(std::make_shared<UIActivityIndicatorView>()), actionButton_(std::make_shared<UIButton>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    headerLabel_->setTextAlignment(TextAlignment::Center);
    messageLabel_->setFont(MessageRowLayout::bodyFont());
    messageLabel_->setDetectsLinks(false);
    avatarImageView_->setClipsToBounds(true);
    // Half of avatarSide as the radius makes a view of that side a circle, and the clipping cuts
    // the picture to it.
    avatarImageView_->layer()->setCornerRadius(MessageRowLayout::avatarSide / 2);
    activityIndicator_->setColor(resvanaGrayColor());
    activityIndicator_->setTransform(QTransform::fromScale(0.65, 0.65));

    // Later subviews lie on top of earlier ones, so the bubble image comes first and the texts and
    // lines are drawn over it.
    const std::shared_ptr<UIView> inBubble[] = {bubbleImageView_, messageLabel_, translationDivider_,
                                                templatedLabelSeparator_, templatedLabel_};
    for (const auto &view : inBubble)
        messageContentContainer_->addSubview(view);
    const std::shared_ptr<UIView> parts[] = {
        headerLabel_,       nameLabel_,   avatarImageView_, messageContentContainer_,
        activityIndicator_, footerLabel_, actionButton_};
    for (const auto &view : parts)
        contentView()->addSubview(view);

    // The block is looked up at each tap, so it can be set, replaced or cleared at any time after
    // construction.
    messageContentContainer_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] {
        if (contentTappedBlock)
            contentTappedBlock();
    }));
    onLongPress(*messageContentContainer_, [this] { onShowMenu(); });
}

// Content

void P2GMessageBaseTableViewCell::setRow(const P2GMessageRow &row)
{
    row_ = row;
    showTexts();
    showBubble();
    showAction();
    setNeedsLayout();
}

void P2GMessageBaseTableViewCell::showTexts()
{
    // An empty string is set on purpose where nothing is to be shown: the cell is reused, and the
    // label would otherwise keep the text of an earlier row.
    headerLabel_->setText(row_.displaysTimestampHeader ? timestampStringForMessage(*row_.message) : QString());
    nameLabel_->setText(row_.showName ? row_.message->senderName : QString());

    const bool isGuests = row_.isViewersMessage();
    messageLabel_->setTintColor(isGuests ? Qt::white : resvanaBrightBlueColor());
    messageLabel_->setTextColor(isGuests ? Qt::white : Qt::black);
    messageLabel_->setAttributedText(messageStringForMessage(*row_.message));
    translationDivider_->setBackgroundColor(isGuests ? QColor(255, 255, 255, 100) : resvanaGrayColor03());

    const QColor captionColor = isGuests ? QColor(255, 255, 255, 153) : resvanaGrayColor02();
    templatedLabel_->setTextColor(captionColor);
    templatedLabel_->setText(row_.caption);
    templatedLabelSeparator_->setBackgroundColor(captionColor);

    // The colour applies where the footer has none of its own.
    footerLabel_->setTextColor(row_.disabled ? resvanaGrayColor03() : resvanaGrayColor());
    footerLabel_->setAttributedText(row_.footer);
}

void P2GMessageBaseTableViewCell::showBubble()
{
    const auto image = [this](bool highlighted) {
        return P2GMessageBubble::imageForSenderType(row_.message->senderType, row_.rowPosition, highlighted,
                                                    isRightToLeft());
    };
    bubbleImageView_->setImage(image(false));
    bubbleImageView_->setHighlightedImage(image(true));
    // The picture appears beside the other side's messages, and there just for a row at the Top or
    // Single position, so a run of messages shows it once.
    avatarImageView_->setHidden(row_.isViewersMessage() || !row_.isFirstOfRun());
    const double alpha = row_.disabled ? 0.55 : 1;
    messageContentContainer_->setAlpha(alpha);
    avatarImageView_->setAlpha(alpha);
}

void P2GMessageBaseTableViewCell::setIconImage(const UIImage &image)
{
    avatarImageView_->setImage(image);
}

void P2GMessageBaseTableViewCell::showAction()
{
    if (row_.sendingStatus == P2GMessageSendingStatus::Sending)
        activityIndicator_->startAnimating();
    else
        activityIndicator_->stopAnimating();

    // The button serves one row after another. The handlers and image of the previous row go
    // before either branch, or a tap could still run an old action.
    actionButton_->removeActions(TouchUpInside);
    actionButton_->setImage({});
    if (row_.sendingStatus != P2GMessageSendingStatus::Failed) {
        // The glyph is cleared before the subclass configures the button, because clearing also
        // empties the accessibility label. In the other order, a label set by
        // configureActionButton() would be lost.
        showSendErrorGlyph(*actionButton_, false);
        return configureActionButton(*actionButton_);
    }
    showSendErrorGlyph(*actionButton_, true);
    // Needed because configureActionButton() may have hidden the button for an earlier row.
    actionButton_->setHidden(false);
    actionButton_->onTap([this] {
        if (messageSendErrorButtonBlock)
            messageSendErrorButtonBlock();
    });
}

void P2GMessageBaseTableViewCell::configureActionButton(UIButton &button)
{
    button.setHidden(true);
}

// In the coordinates of the cell, not of the content view.
QRectF P2GMessageBaseTableViewCell::rectForSendErrorActionSheet() const
{
    return actionButton_->convertRectTo(actionButton_->bounds(), this);
}

// Being added after the other bubble parts, the view lies above them. It gets its frame in
// layoutSubviews(), which hides it when the layout has no space for a decision.
void P2GMessageBaseTableViewCell::setDecisionView(const std::shared_ptr<UIView> &view)
{
    decisionView_ = view;
    messageContentContainer_->addSubview(view);
}

// unhighlight() also ends the menu subscription, so a menu that hides later doesn't act on a cell
// that already shows another row. The row itself stays until the next setRow().
void P2GMessageBaseTableViewCell::prepareForReuse()
{
    UITableViewCell::prepareForReuse();
    unhighlight();
    setIconImage({});
    contentTappedBlock = nullptr;
    messageSendErrorButtonBlock = nullptr;
}

// Layout

bool P2GMessageBaseTableViewCell::isBubbleOnRight() const
{
    return P2GMessageBubble::isOnRight(row_.message->senderType, isRightToLeft());
}

void P2GMessageBaseTableViewCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    // The message is null before the first setRow(), and both the layout and the side of the
    // bubble depend on it.
    if (!row_.message)
        return;
    const double width = contentView()->bounds().width();
    const MessageRowLayout layout = layoutForWidth(width);
    // The layout describes a bubble on the left; this mirrors a frame for one on the right. In a
    // width of 320, a frame from 10 to 210 moves to 320 - 210 = 110 and ends at 310, so the margin
    // of 10 changes sides.
    const auto place = [isOnRight = isBubbleOnRight()](UIView &view, QRectF frame, double width) {
        if (isOnRight)
            frame.moveLeft(width - frame.right());
        view.setFrame(frame);
    };
    place(*headerLabel_, layout.header, width);
    place(*nameLabel_, layout.name, width);
    place(*avatarImageView_, layout.avatar, width);
    place(*messageContentContainer_, layout.bubble, width);
    place(*footerLabel_, layout.footer, width);
    place(*actionButton_, layout.action, width);
    // The indicator is shrunk by a transform, so it is placed by its centre, mirrored like the
    // frames, and keeps its own size.
    activityIndicator_->setCenter(isBubbleOnRight()
                                      ? QPointF(width - layout.activity.center().x(), layout.activity.center().y())
                                      : layout.activity.center());
    footerLabel_->setTextAlignment(isBubbleOnRight() ? TextAlignment::Right : TextAlignment::Left);
    nameLabel_->setTextAlignment(footerLabel_->textAlignment());

    // Layout frames are relative to the row, but these views live in the bubble, so the bubble's
    // origin is subtracted and its width used for mirroring. With a bubble at 50 that is 200 wide,
    // a text from 62 to 232 becomes 12 to 182, or 18 to 188 when mirrored. An empty frame hides
    // the view.
    const auto placeInBubble = [&](UIView &view, const QRectF &frame) {
        view.setHidden(frame.isEmpty());
        place(view, frame.translated(-layout.bubble.topLeft()), layout.bubble.width());
    };
    // For a text of thousands of lines, the image would take seconds and hundreds of megabytes.
    constexpr double highestImage = 5000;
    // Up to and including 5000 the image draws the bubble. Above that, the image view gets an
    // empty frame and the container draws a plain rounded rectangle in the sender's colour.
    const bool hasImage = layout.bubble.height() <= highestImage;
    bubbleImageView_->setFrame(hasImage ? QRectF(QPointF(), layout.bubble.size()) : QRectF());
    messageContentContainer_->layer()->setCornerRadius(hasImage ? 0 : P2GMessageBubble::radius);
    messageContentContainer_->setBackgroundColor(
        hasImage ? Qt::transparent : P2GMessageBubble::bubbleColorForSenderType(row_.message->senderType));
    placeInBubble(*messageLabel_, layout.text);
    placeInBubble(*translationDivider_, layout.divider);
    placeInBubble(*templatedLabelSeparator_, layout.captionLine);
    placeInBubble(*templatedLabel_, layout.caption);
    if (decisionView_)
        placeInBubble(*decisionView_, layout.decision);
}

// The width is taken as given and the priorities are ignored; only the height is computed.
QSizeF P2GMessageBaseTableViewCell::systemLayoutSizeFitting(const QSizeF &target, float, float)
{
    return {target.width(), layoutForWidth(target.width()).height};
}

// Menu

void P2GMessageBaseTableViewCell::onShowMenu()
{
    // Copying is checked first, so a message without text doesn't take the first responder status.
    // The menu needs that status, as its commands go to the first responder.
    if (!canPerformAction(UIEditAction::Copy) || !becomeFirstResponder())
        return;
    bubbleImageView_->setHighlighted(true);
    // Observing starts before the menu is shown, so its hiding can't be missed. The subscription
    // lasts for one menu, since unhighlight() ends it.
    menuHides_ = NotificationCenter::observe(UIMenuControllerDidHideMenuNotification, [this](const Notification &) {
        unhighlight();
        resignFirstResponder();
    });
    UIMenuController &menu = UIMenuController::shared();
    menu.setMenuItems(menuItems());
    menu.setTargetRect(messageContentContainer_->frame(), *contentView());
    menu.setMenuVisible(true);
}

void P2GMessageBaseTableViewCell::unhighlight()
{
    bubbleImageView_->setHighlighted(false);
    menuHides_.end();
}

std::vector<UIMenuItem> P2GMessageBaseTableViewCell::menuItems()
{
    return {};
}

// copy() and menuItems() rely on this check for a message that isn't null.
bool P2GMessageBaseTableViewCell::canPerformAction(UIEditAction action) const
{
    return action == UIEditAction::Copy && row_.message && !row_.message->text.isEmpty();
}

void P2GMessageBaseTableViewCell::copy()
{
    // The original text is copied, even when the bubble also shows a translation.
    UIPasteboard::general().setString(row_.message->text);
}
