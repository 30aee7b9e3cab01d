#pragma once

#include "Platform/Text/UIFont.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class UILabel;
struct RZGuideLocation;

// The opening hours of a place, from Monday. Today's are blue while it is open. A place that never closes has a single
// line, and one whose hours aren't known none. Shown only in the catalogue.
class OpeningHoursView : public FrameLayoutView
{
public:
    explicit OpeningHoursView(const RZGuideLocation &place);

private:
    struct Line
    {
        std::shared_ptr<UILabel> day, hours;
    };
    void addLine(const QString &day, const QString &hours, const UIFont &font, const QColor &color);
    QSizeF arrange(const FrameLayout &layout) const override;

    std::shared_ptr<UILabel> icon_;
    std::vector<Line> lines_;
};
