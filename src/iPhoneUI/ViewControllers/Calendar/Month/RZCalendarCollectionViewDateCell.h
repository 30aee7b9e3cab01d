#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Scrolling/Collections/UICollectionViewCell.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarDateCellSelectionStyle.h"

class RoundedSideView;
class UIFont;
class UIImageView;
class UILabel;

// A calendar day cell. The check-in, the nights and the check-out form one band.
class RZCalendarCollectionViewDateCell : public UICollectionViewCell
{
public:
    RZCalendarCollectionViewDateCell();

    const std::shared_ptr<UILabel> &dateLabel() const { return dateLabel_; }
    // The separator above this week.
    const std::shared_ptr<UIView> &topLineView() const { return topLineView_; }

    RZCalendarDateCellSelectionStyle selectionStyle() const { return selectionStyle_; }
    void setSelectionStyle(RZCalendarDateCellSelectionStyle style);
    // For a day with a second line below its number. Takes effect when the style is next set.
    void setUseTwoLinesLayout(bool use) { useTwoLinesLayout_ = use; }
    void animateDateSelection();

    void prepareForReuse() override;
    void layoutSubviews() override;

private:
    void setStyle(const QColor &background, const QColor &left, const QColor &right, const UIFont &font,
                  const QColor &text);
    void setImage(const QString &name, double leftCap, double rightCap);

    bool useTwoLinesLayout_ = false;
    RZCalendarDateCellSelectionStyle selectionStyle_ = RZCalendarDateCellSelectionStyle::Default;
    std::shared_ptr<UIView> rectBackgroundView_;
    std::shared_ptr<RoundedSideView> roundCornerLeftView_, roundCornerRightView_;
    std::shared_ptr<UIImageView> backgroundImageView_;
    std::shared_ptr<UILabel> dateLabel_;
    std::shared_ptr<UIView> topLineView_;
    Weak<UIView> dateSelectedAnimationView_;
};
