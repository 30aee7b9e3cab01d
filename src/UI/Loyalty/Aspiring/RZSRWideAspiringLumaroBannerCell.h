#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

class UILabel;

// A self-sizing banner for a wide results list. It tells a user who is nearly a member how many stays are left.
class RZSRWideAspiringLumaroBannerCell : public UITableViewCell
{
public:
    explicit RZSRWideAspiringLumaroBannerCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                              const QString &reuseIdentifier = {});

    // The user's stays so far. The title is empty unless these are three or four.
    void setResvanasCount(int count);

private:
    const std::shared_ptr<UILabel> lumaroTitleLabel_;
};
