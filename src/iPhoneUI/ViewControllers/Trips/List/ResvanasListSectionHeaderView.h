/*
 * A section's heading in the list of reservations, with one label whose text changes when the
 * header is reused.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewHeaderFooterView.h"

class ResvanasListSectionHeaderView : public UITableViewHeaderFooterView
{
public:
    explicit ResvanasListSectionHeaderView(const QString &reuseIdentifier);

    void setTitle(const QString &title);

private:
    const std::shared_ptr<UILabel> titleLabel_;
};
