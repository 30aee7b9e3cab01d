/*
 * Builds a label whose text wraps freely, as a line count of 0 sets no limit.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/CenteredLabel.h"

#include "UI/DesignSystem/ResvanaColors.h"

std::shared_ptr<UILabel> centeredLabel(const UIFont &font, const QString &text)
{
    auto label = std::make_shared<UILabel>();
    label->setText(text);
    label->setFont(font);
    label->setTextColor(resvanaGrayColor01());
    label->setTextAlignment(TextAlignment::Center);
    label->setNumberOfLines(0);
    return label;
}
