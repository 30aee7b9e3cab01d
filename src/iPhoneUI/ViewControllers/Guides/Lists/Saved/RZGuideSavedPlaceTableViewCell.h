#pragma once

#include "Core/Guides/Places/RZGuideLocation.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

class GuideImageView;
class UILabel;

// A saved place: its picture, its kind and its name.
class RZGuideSavedPlaceTableViewCell : public UITableViewCell
{
public:
    explicit RZGuideSavedPlaceTableViewCell(const QString &reuseIdentifier);

    static double rowHeight();
    void setLocation(const RZGuideLocation &location);

protected:
    QString defaultAccessibilityLabel() const override;

private:
    const std::shared_ptr<GuideImageView> locationImageView_;
    const std::shared_ptr<UILabel> locationTypeLabel_, locationNameLabel_;
};
