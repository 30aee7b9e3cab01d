#pragma once

#include "iPhoneUI/ViewControllers/Messaging/Inbox/Cells/P2GPropertyTableViewCell.h"

struct P2GMessageThreadWithRecentMessages;

// A conversation in the inbox, with its latest message and whether there are unread ones.
class P2GMessageThreadCell : public P2GPropertyTableViewCell
{
public:
    P2GMessageThreadCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    void setThread(const P2GMessageThreadWithRecentMessages &thread);

private:
    void showStatus(const QString &latestText, bool isRead);

    const std::shared_ptr<UIView> badgeView_;
    const std::shared_ptr<UILabel> labelReceivedTime_;
};
