#pragma once

#include "iPhoneUI/ViewControllers/Messaging/Inbox/Cells/P2GPropertyTableViewCell.h"

// A property that the user can write to, with its usual response time.
class P2GContactsListTableViewCell : public P2GPropertyTableViewCell
{
public:
    P2GContactsListTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
        : P2GPropertyTableViewCell(style, reuseIdentifier)
    {
    }

    void setThread(const P2GMessageThread &thread);
};
