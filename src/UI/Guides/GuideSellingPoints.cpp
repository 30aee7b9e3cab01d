#include "UI/Guides/GuideSellingPoints.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

struct GuideSellingPoint
{
    char16_t icon;
    QColor color;
    TranslationTag caption;
};

static const std::array<GuideSellingPoint, guideSellingPointCount> &guideSellingPoints()
{
    static const std::array<GuideSellingPoint, guideSellingPointCount> points{{
        {0xe632, resvanaYellowColor01(), "ios_explorer_download_usp_3"_tag},
        {0xe61f, QColor(178, 140, 249), "ios_explorer_download_usp_4"_tag},
        {0xe64c, resvanaGreenColor(), "ios_explorer_download_usp_5"_tag},
        {0xe639, resvanaRedColor02(), "ios_explorer_download_usp_6"_tag},
        {0xe62b, QColor(0, 125, 172), "ios_explorer_download_usp_7"_tag},
        {0xe62c, QColor(207, 102, 175), "ios_explorer_download_usp_8"_tag},
        {0xe668, QColor(0, 153, 136), "ios_explorer_download_usp_9"_tag},
        {0xe677, QColor(50, 103, 249), "ios_explorer_download_usp_10"_tag},
        {0xe676, resvanaYellowColor01(), "ios_explorer_download_usp_11"_tag},
    }};
    return points;
}

std::shared_ptr<UIView> guideSellingPointView(size_t index, const UIFont &font, const QColor &color)
{
    const auto &[glyph, glyphColor, tag] = guideSellingPoints()[index];
    const auto icon = labelWithCustomFont(cityGuideFontWithSize(40), QChar(glyph), glyphColor);
    icon->setTextAlignment(TextAlignment::Center);
    return columnOf({icon, centeredLabel(translatedStringForTag(tag), font, color)});
}
