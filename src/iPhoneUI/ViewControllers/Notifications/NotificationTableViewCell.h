#pragma once

#include "UI/Presentation/Cells/DarkeningTableViewCell.h"

class UILabel;
struct NotificationRecord;

// A notification with its age, and a dot until the user has seen it.
class NotificationTableViewCell : public DarkeningTableViewCell
{
public:
    NotificationTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    // Animated, the dot shrinks away if the notification was seen meanwhile.
    void setNotification(const NotificationRecord &notification, bool animated = false);

private:
    void hideUnreadIndicatorAnimated();

    const std::shared_ptr<UILabel> titleLabel_, subtitleLabel_, dateLabel_;
    const std::shared_ptr<UIView> badgeView_;
};
