#include "UI/DesignSystem/Labels/LabelStyles.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/Labels/LabelMeasuring.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static void style(UILabel &label, const UIFont &font, const QColor &color)
{
    label.setFont(font);
    label.setTextColor(color);
}

void styleNavyBody(UILabel &label)
{
    style(label, resvanaBody(), resvanaNavyBlueColor());
}
void styleNavyBodyLight(UILabel &label)
{
    style(label, resvanaBodyLight(), resvanaNavyBlueColor());
}
void styleNavyTitleLight(UILabel &label)
{
    style(label, resvanaTitleLight(), resvanaNavyBlueColor());
}
void styleNavyTitle(UILabel &label)
{
    style(label, resvanaTitle(), resvanaNavyBlueColor());
}
void styleNavySubtitleLight(UILabel &label)
{
    style(label, resvanaSubtitleLight(), resvanaNavyBlueColor());
}
void styleNavySubtitle(UILabel &label)
{
    style(label, resvanaSubtitle(), resvanaNavyBlueColor());
}
void styleBrightBlueBodyMedium(UILabel &label)
{
    style(label, resvanaBodyMedium(), resvanaBrightBlueColor());
}

std::shared_ptr<UILabel> styledLabel(const UIFont &font, const QColor &color, int numberOfLines)
{
    auto label = std::make_shared<UILabel>();
    style(*label, font, color);
    label->setNumberOfLines(numberOfLines);
    return label;
}

std::shared_ptr<UILabel> freeCancellationLabel()
{
    constexpr double besideText = 7, aboveText = 4, cornerRadius = 4;
    auto label = styledLabel(resvanaBodyBold(), Qt::white);
    label->setText(translatedStringForTag("free_cancellation"));
    label->setTextAlignment(TextAlignment::Center);
    label->setBackgroundColor(resvanaGreenColor());
    label->setClipsToBounds(true);
    label->layer()->setCornerRadius(cornerRadius);
    sizeToFitIntegral(*label);
    label->setFrame(QRectF(QPointF(), label->bounds().size() + QSizeF(2 * besideText, 2 * aboveText)));
    return label;
}
