#pragma once

#include "Core/Guides/Places/RZGuideLocation.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/Text/AttributedString.h"

class GuideImageView;
class UILabel;

// A place as a large photo with its name, and a line about it.
class RZGuideListTableViewCell : public UITableViewCell
{
public:
    static constexpr double rowHeight = 240;

    explicit RZGuideListTableViewCell(const QString &reuseIdentifier);

    // The separator is between the place's kind and its distance. Either may be empty.
    void showPlace(const RZGuideLocation &place, const QString &distance,
                   const QString &separator = QStringLiteral("    "));
    // The district in which the traveller stays or stayed.
    void showUserDistrict(const RZGuideLocation &district, bool isStayOver);

    void layoutSubviews() override;

protected:
    QString defaultAccessibilityLabel() const override;

private:
    void show(const RZGuideLocation &place, const AttributedString &details, const QStringList &spokenDetails);

    const std::shared_ptr<GuideImageView> photoView_;
    const std::shared_ptr<UIView> gradientView_;
    const std::shared_ptr<UILabel> titleLabel_, detailsLabel_;
    QStringList spokenDetails_;
};
