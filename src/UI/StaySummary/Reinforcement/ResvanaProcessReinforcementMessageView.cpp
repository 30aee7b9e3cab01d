/*
 * Lays out an icon and wrapping text in a row on a coloured background, with a strip of a second
 * colour along the bottom. The strip is no view of its own: the content stops short of the bottom
 * edge, and this view's own background shows there. The theme picks the two colours and the device
 * picks the sizes.
 */
#include "UI/StaySummary/Reinforcement/ResvanaProcessReinforcementMessageView.h"

#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/StaySummary/SummaryLabel.h"

namespace {

struct ReinforcementColors
{
    QColor background, strip;
};

ReinforcementColors colorsOfTheme(ResvanaProcessReinforcementMessageTheme theme)
{
    using enum ResvanaProcessReinforcementMessageTheme;
    switch (theme) {
    case Green: return {resvanaGreenColor05(), resvanaGreenColor04()};
    case Yellow: return {resvanaYellowColor04(), resvanaYellowColor03()};
    case Red: return {resvanaRedColor05(), resvanaRedColor04()};
    // Leaves the switch for the return below, so that the function returns a value on each path.
    case BrightBlue: break;
    }
    return {resvanaBrightBlueColor05(), resvanaBrightBlueColor04()};
}

struct ReinforcementMetrics
{
    UIEdgeInsets margins;
    double spacing, stripHeight, minimumHeight;
};

constexpr ReinforcementMetrics regularMetrics{
    .margins{5, 13, 5, 15}, .spacing = 10, .stripHeight = 2, .minimumHeight = 37};
constexpr ReinforcementMetrics largeMetrics{
    .margins{6, 15, 6, 25}, .spacing = 19, .stripHeight = 3, .minimumHeight = 48};

} // namespace

ResvanaProcessReinforcementMessageView::ResvanaProcessReinforcementMessageView(Theme theme,
                                                                               const std::shared_ptr<UIView> &icon,
                                                                               const AttributedString &text)
{
    const ReinforcementMetrics &metrics = Device::isTablet() ? largeMetrics : regularMetrics;
    keepNaturalWidth(*icon);
    const auto textLabel = std::make_shared<UILabel>();
    textLabel->setNumberOfLines(0);
    textLabel->setAttributedText(text);

    const auto content =
        withMargins(rowOf({icon, textLabel}, metrics.spacing, UIStackViewAlignment::Center), metrics.margins);
    // The bottom inset uncovers the strip, 2 high or 3 on a tablet.
    addFillingSubview(*this, content, {0, 0, metrics.stripHeight, 0});
    // The minimum includes the strip: 37 with a strip of 2 leaves at least 35 for the content.
    activate({height() >= metrics.minimumHeight});

    const ReinforcementColors colors = colorsOfTheme(theme);
    content->setBackgroundColor(colors.background);
    setBackgroundColor(colors.strip);
}
