/*
 * Draws a row of coloured segments: the deals mark first, then a darker one for each deal flag
 * that is set, with separators on top. uncachedImage() draws from the height, the flags and the
 * reading direction, and cacheKey() contains the same values, so icons that look different get
 * different keys.
 */
#include "UI/DesignSystem/Properties/RZDealsTubeIcon.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Badges/RZTubeIcon.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr QColor dealsOrangeColor(240, 134, 71), dealsOrangeColorDarker(237, 109, 33);

RZDealsTubeIcon::RZDealsTubeIcon(DealType type, double height)
    : RZDealsTubeIcon({.isSmartDeal = type == DealType::Smart,
                       .isFlashDeal = type == DealType::Flash,
                       .isLastMinuteDeal = type == DealType::LastMinute},
                      height)
{
}

bool RZDealsTubeIcon::isEnabled()
{
    // dealsLogoAvailable() calls this only after isDeal() holds, so a property without a deal
    // doesn't reach the tracking.
    return trackVariant(tagForDevice("deals_tube_icon")) != 0;
}

QString RZDealsTubeIcon::cacheKey() const
{
    // A flash deal at height 19, read left to right, gives "height=19;flags=1:0:0;rtl=0".
    return QString::asprintf("height=%g;flags=%d:%d:%d;rtl=%d", height_, deals_.isFlashDeal, deals_.isSmartDeal,
                             deals_.isLastMinuteDeal, RZSettings::shared()->isRTL());
}

UIImage RZDealsTubeIcon::uncachedImage() const
{
    // Font sizes are given for the usual height and scale with it: at twice that height, 9 becomes
    // 18.
    const auto font = [this](double size) { return resvanaFontWithSize(size * height_ / RZTubeIcon::usualHeight); };
    RZTubeIcon pill;
    pill.height = height_;
    pill.itemSpacing = 0;
    pill.reversed = RZSettings::shared()->isRTL();
    pill.addItem({.iconChar = IconGlyph::deal,
                  .backgroundColor = dealsOrangeColor,
                  .iconFont = font(9),
                  .padding = {0, 4, 0, 4}});
    const std::pair<bool, QChar> segments[] = {{deals_.isLastMinuteDeal, IconGlyph::fastClock},
                                               {deals_.isFlashDeal, IconGlyph::incognito},
                                               {deals_.isSmartDeal, IconGlyph::piggyBank}};
    for (const auto &[isShown, glyph] : segments) {
        if (isShown)
            pill.addItem({.iconChar = glyph, .backgroundColor = dealsOrangeColorDarker, .iconFont = font(13)});
    }

    const std::vector<QRectF> frames = pill.framesForAllItems();
    // Each deal segment gets a separator, centred on its left edge. The mark's own frame is
    // skipped; the mark is added unconditionally, so there is a first element for subspan(1) to
    // drop.
    for (const QRectF &frame : std::span(frames).subspan(1)) {
        const auto separator = labelWithCustomFont(font(24.5), IconGlyph::pillSeparator, Qt::white);
        separator->setCenter({frame.left(), height_ / 2});
        pill.view()->addSubview(separator);
    }
    return pill.image();
}
