/*
 * Fills a contact row through the base class, then puts the response time on the third line.
 */
#include "iPhoneUI/ViewControllers/Messaging/Inbox/Cells/P2GContactsListTableViewCell.h"

#include "Core/Messaging/Texts/MessageThreadTexts.h"
#include "Platform/Controls/UILabel.h"

void P2GContactsListTableViewCell::setThread(const P2GMessageThread &thread)
{
    setMessageThread(thread);
    labelLine3_->setText(shortLocalizedResponseTimeString(thread));
}
