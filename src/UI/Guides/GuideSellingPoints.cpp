/*
 * Holds a fixed table of icon, colour and caption, and builds the view for one entry of it on
 * request. The caller chooses the entry by index and styles the caption; the icon's size and
 * colour are decided here.
 */
#include "UI/Guides/GuideSellingPoints.h"

#include "Core/Support/GuideGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

struct GuideSellingPoint
{
    QChar icon;
    QColor color;
    TranslationTag caption;
};

// The table is built on the first call and then shared. Its order is the order of importance that
// callers rely on. A tenth entry won't compile until guideSellingPointCount grows too.
static const std::array<GuideSellingPoint, guideSellingPointCount> &guideSellingPoints()
{
    static const std::array<GuideSellingPoint, guideSellingPointCount> points{{
        {GuideGlyph::attractions, resvanaYellowColor01(), "ios_explorer_download_usp_3"_tag},
        {GuideGlyph::map, QColor(178, 140, 249), "ios_explorer_download_usp_4"_tag},
        {GuideGlyph::restaurants, resvanaGreenColor(), "ios_explorer_download_usp_5"_tag},
        {GuideGlyph::transport, resvanaRedColor02(), "ios_explorer_download_usp_6"_tag},
        {GuideGlyph::districts, QColor(0, 125, 172), "ios_explorer_download_usp_7"_tag},
        {GuideGlyph::secrets, QColor(207, 102, 175), "ios_explorer_download_usp_8"_tag},
        {GuideGlyph::money, QColor(0, 153, 136), "ios_explorer_download_usp_9"_tag},
        {GuideGlyph::languages, QColor(50, 103, 249), "ios_explorer_download_usp_10"_tag},
        {GuideGlyph::plugs, resvanaYellowColor01(), "ios_explorer_download_usp_11"_tag},
    }};
    return points;
}

// The index must be below guideSellingPointCount, as the array doesn't check it. Index 0 gives the
// attractions and index 8 the plugs.
std::shared_ptr<UIView> guideSellingPointView(size_t index, const UIFont &font, const QColor &color)
{
    const auto &[glyph, glyphColor, tag] = guideSellingPoints()[index];
    const auto icon = labelWithCustomFont(cityGuideFontWithSize(40), glyph, glyphColor);
    icon->setTextAlignment(TextAlignment::Center);
    return columnOf({icon, centeredLabel(tag, font, color)});
}
