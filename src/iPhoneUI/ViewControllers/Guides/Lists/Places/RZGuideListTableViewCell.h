#pragma once

#include "Core/Guides/Lists/GuideOrigin.h"
#include "Platform/Scrolling/UITableViewCell.h"
#include "Platform/Text/AttributedString.h"

class GuidePhotoView;
class UILabel;

// A place as a large photo with its name, and a line about it.
class RZGuideListTableViewCell : public UITableViewCell
{
public:
    static constexpr double rowHeight = 240;

    explicit RZGuideListTableViewCell(const QString &reuseIdentifier);

    void show(const RZGuideLocation &place, const AttributedString &details);

    void layoutSubviews() override;

protected:
    QString defaultAccessibilityLabel() const override;

private:
    const std::shared_ptr<GuidePhotoView> photoView_;
    const std::shared_ptr<UIView> gradientView_;
    const std::shared_ptr<UILabel> titleLabel_, detailsLabel_;
};

// The line about a place: its kind, if that is known, and the distance after a walking person.
AttributedString guideDetails(const RZGuideLocation &place, const QString &distance,
                              const QString &separator = QStringLiteral("    "));
// For the traveller's own district.
AttributedString userDistrictText(bool isStayOver);
