#pragma once

#include "Core/Guides/Places/RZGuideLocation.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

#include <array>

class UILabel;

// A restaurant's name, distance, cuisine and prices, and whether it is open now.
class GuideRestaurantTableViewCell : public UITableViewCell
{
public:
    explicit GuideRestaurantTableViewCell(const QString &reuseIdentifier);

    // An open restaurant has a line more.
    static double heightFor(bool isOpen);

    struct Content
    {
        QString name, distance, cuisine, price;
        bool isOpen;
    };
    void show(const Content &content);

    void layoutSubviews() override;

protected:
    QString defaultAccessibilityLabel() const override;

private:
    // An icon and a text.
    struct Line
    {
        std::shared_ptr<UILabel> icon, text;
    };
    enum LineKind { Distance, OpenNow, Cuisine, Price };
    Line makeLine(QChar icon, const QColor &iconColor, const QColor &textColor) const;

    const std::shared_ptr<UILabel> nameLabel_;
    const std::array<Line, 4> lines_;
};
