#pragma once

#include "Core/Messaging/Threads/P2GMessageThreadViewModel.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

class UIActivityIndicatorView;
class UIButton;
class UILabel;

// A request that is being sent or couldn't be sent. Self-sizing.
class P2GSpecialRequestSendingProgressCell : public UITableViewCell
{
public:
    P2GSpecialRequestSendingProgressCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    P2GMessageSendingStatus sendingStatus() const { return sendingStatus_; }
    void setSendingStatus(P2GMessageSendingStatus status);

    std::function<void()> sendErrorButtonBlock;
    // What a popover about the failure points at.
    QRectF rectForSendErrorActionSheet() const;

    void prepareForReuse() override;

private:
    void showStatus();

    P2GMessageSendingStatus sendingStatus_ = P2GMessageSendingStatus::Sending;
    const std::shared_ptr<UILabel> sendingTextLabel_;
    const std::shared_ptr<UIActivityIndicatorView> activityIndicator_;
    const std::shared_ptr<UIButton> sendErrorButton_;
};
