/*
 * Adds a pair of answer buttons to a message cell and reports which one was tapped. A tap goes
 * through answer(), which locks both buttons and then calls the reply block. The cell passes the
 * decision of each new row on to the buttons, so a row with an open decision is what unlocks them
 * again.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GDecisionMessageCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/Buttons/P2GSpecialRequestKeyboardButton.h"

P2GDecisionButtons::P2GDecisionButtons()
    : acceptButton_(std::make_shared<P2GSpecialRequestKeyboardButton>(P2GSpecialRequestKeyboardButtonStyle::Green)),
      declineButton_(std::make_shared<P2GSpecialRequestKeyboardButton>(P2GSpecialRequestKeyboardButtonStyle::Red))
{
    acceptButton_->setTitleAndSubtitle(translatedStringForTag("ios_p2g_costs_incurred_accept_button"));
    declineButton_->setTitleAndSubtitle(translatedStringForTag("ios_p2g_costs_incurred_decline_button"));
    acceptButton_->onTap([this] { answer(true); });
    declineButton_->onTap([this] { answer(false); });
    for (const auto &button : {acceptButton_, declineButton_}) {
        button->titleLabel()->setNumberOfLines(1);
        // Translated titles differ in length, so a long one may shrink to 60% to fit its single
        // line.
        button->titleLabel()->setMinimumScaleFactor(0.6);
        button->setContentEdgeInsets({0, 6, 0, 6});
        ignoreHastyTaps(*button);
    }
    const auto row = rowOf({acceptButton_, declineButton_}, 8);
    // The button with the longer title gets more of the width.
    row->setDistribution(UIStackViewDistribution::FillProportionally);
    addFillingSubview(*this, row);
}

void P2GDecisionButtons::setDecision(P2GMessageDecision decision)
{
    setHidden(decision == P2GMessageDecision::None);
    // In states other than Open and None the buttons stay visible but can't be tapped.
    for (const auto &button : {acceptButton_, declineButton_})
        button->setEnabled(decision == P2GMessageDecision::Open);
}

void P2GDecisionButtons::answer(bool accepted)
{
    // Without a receiver the buttons stay as they are; locking them would suggest that an answer
    // is on its way.
    if (!replyButtonTappedBlock)
        return;
    // Comes before the block, so that a decision set while the block runs isn't overwritten by
    // Sending.
    setDecision(P2GMessageDecision::Sending);
    replyButtonTappedBlock(accepted);
}

P2GDecisionMessageCell::P2GDecisionMessageCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : P2GMessageBaseTableViewCell(style, reuseIdentifier)
{
    setDecisionView(buttons_);
}

void P2GDecisionMessageCell::setRow(const P2GMessageRow &row)
{
    P2GMessageBaseTableViewCell::setRow(row);
    buttons_->setDecision(row.decision);
}

void P2GDecisionMessageCell::prepareForReuse()
{
    P2GMessageBaseTableViewCell::prepareForReuse();
    // A reused cell would otherwise send its answer for the previous message. The block has to be
    // set again for each use.
    buttons_->replyButtonTappedBlock = nullptr;
}
