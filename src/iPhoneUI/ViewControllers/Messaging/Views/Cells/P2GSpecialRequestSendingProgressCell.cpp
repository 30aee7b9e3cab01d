/*
 * Shows a request on its way as a centred bubble with a text, preceded by a spinner or, after a
 * failure, by an error button. The constructor builds both and setSendingStatus() switches between
 * them through showStatus(). Auto Layout constraints tie the bubble to the content view's top and
 * bottom, which gives the row its height.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GSpecialRequestSendingProgressCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Bubbles/P2GBubbleView.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/SendErrorButton.h"

P2GSpecialRequestSendingProgressCell::P2GSpecialRequestSendingProgressCell(UITableViewCellStyle style,
                                                                           const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier),
      sendingTextLabel_(styledLabel(resvanaSubtitleLight(), resvanaGrayColor01(), 0)),
      activityIndicator_(std::make_shared<UIActivityIndicatorView>()), sendErrorButton_(std::make_shared<UIButton>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    activityIndicator_->setColor(resvanaGrayColor());
    showSendErrorGlyph(*sendErrorButton_);
    // The block is looked up at each tap, so it can be set after construction and cleared for
    // reuse.
    sendErrorButton_->onTap([this] {
        if (sendErrorButtonBlock)
            sendErrorButtonBlock();
    });
    const auto bubble = std::make_shared<P2GBubbleView>();
    bubble->setBackgroundColor(resvanaGrayColor05());
    addFillingSubview(*bubble,
                      rowOf({activityIndicator_, sendErrorButton_, sendingTextLabel_}, 8, UIStackViewAlignment::Center),
                      {0, 12, 0, 16});
    addConstrainedSubviews(*contentView(), {bubble});
    // The bubble is centred, so the minimum leading margin of 8 holds on the other side too: in a
    // width of 320 it is at most 304 wide, and longer text wraps. Vertically, 4 + 36 + 4 makes the
    // row at least 44 high.
    activate({
        bubble->centerX() == contentView()->centerX(),
        bubble->leading() >= contentView()->leading() + 8,
        bubble->top() == contentView()->top() + 4,
        bubble->bottom() == contentView()->bottom() - 4,
        bubble->height() >= 36,
        sendErrorButton_->width() == 28,
        sendErrorButton_->height() == 36,
    });
    // The status starts as Sending, and setSendingStatus() ignores an unchanged value, so the
    // first display has to happen here.
    showStatus();
}

void P2GSpecialRequestSendingProgressCell::setSendingStatus(P2GMessageSendingStatus status)
{
    if (std::exchange(sendingStatus_, status) != status)
        showStatus();
}

void P2GSpecialRequestSendingProgressCell::showStatus()
{
    // Every status other than Failed looks like sending. One of the spinner and the button is
    // always hidden, so they take turns in the same place before the text.
    const bool hasFailed = sendingStatus_ == P2GMessageSendingStatus::Failed;
    sendErrorButton_->setHidden(!hasFailed);
    activityIndicator_->setHidden(hasFailed);
    if (hasFailed)
        activityIndicator_->stopAnimating();
    else
        activityIndicator_->startAnimating();
    sendingTextLabel_->setText(hasFailed ? translatedStringForTag("ios_pb_p2g_sending_request_failed")
                                         : translatedStringForTag("ios_pb_p2g_sending_request"));
}

QRectF P2GSpecialRequestSendingProgressCell::rectForSendErrorActionSheet() const
{
    return sendErrorButton_->convertRectTo(sendErrorButton_->bounds(), this);
}

// Only the block is dropped. The status and its text stay until setSendingStatus() brings a
// different one.
void P2GSpecialRequestSendingProgressCell::prepareForReuse()
{
    UITableViewCell::prepareForReuse();
    sendErrorButtonBlock = nullptr;
}
