#pragma once

#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageBaseTableViewCell.h"

class P2GSpecialRequestKeyboardButton;

// Buttons to accept or decline what the property charges for a request. The first tap disables both.
class P2GDecisionButtons : public UIView
{
public:
    P2GDecisionButtons();

    void setDecision(P2GMessageDecision decision);

    std::function<void(bool accepted)> replyButtonTappedBlock;

private:
    void answer(bool accepted);

    const std::shared_ptr<P2GSpecialRequestKeyboardButton> acceptButton_, declineButton_;
};

// A message of the property about a request of the guest, which may ask for an answer.
class P2GDecisionMessageCell : public P2GMessageBaseTableViewCell
{
public:
    P2GDecisionMessageCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    void setRow(const P2GMessageRow &row) override;
    void setReplyButtonTappedBlock(std::function<void(bool accepted)> block)
    {
        buttons_->replyButtonTappedBlock = std::move(block);
    }
    void prepareForReuse() override;

private:
    const std::shared_ptr<P2GDecisionButtons> buttons_ = std::make_shared<P2GDecisionButtons>();
};
