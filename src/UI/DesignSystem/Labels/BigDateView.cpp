/*
 * Stacks four centred labels from top to bottom. The constructor calls addLabel once for each row,
 * and the running total in filledHeight_ gives the row its top, so the order of the calls is the
 * order on screen.
 */
#include "UI/DesignSystem/Labels/BigDateView.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

BigDateView::BigDateView(const QRectF &frame) : UIView(frame)
{
    titleLabel_ = addLabel(18, resvanaSmallest(), resvanaBrightBlueColor01(), 0.5);
    dayLabel_ = addLabel(26, UIFont::boldSystemFont(32), resvanaNavyBlueColor(), 1);
    monthLabel_ = addLabel(20, resvanaBoldSmall(), resvanaBrightBlueColor01(), 0.5);
    weekDayLabel_ = addLabel(13, resvanaBodySmall(), resvanaGrayColor(), 0.6);
}

std::shared_ptr<UILabel> BigDateView::addLabel(double height, const UIFont &font, const QColor &color,
                                               double smallestScale)
{
    // The tops come out as 0, 18, 44 and 64, and the last row ends at 77, whatever the height of
    // the frame.
    auto label = std::make_shared<UILabel>(QRectF(0, filledHeight_, bounds().width(), height));
    label->setFont(font);
    label->setTextColor(color);
    label->setTextAlignment(TextAlignment::Center);
    label->setMinimumScaleFactor(smallestScale);
    label->setAutoresizingMask(FlexibleWidth);
    addSubview(label);
    filledHeight_ += height;
    return label;
}
