/*
 * Sets the look of a segmented control from a style and can stretch it across its superview. The
 * width constraints need a superview, so they are made in didMoveToSuperview().
 */
#include "UI/DesignSystem/Controls/RUISegmentedControl.h"

#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static QColor tintColorFor(RUISegmentedControlStyle style)
{
    switch (style) {
    case RUISegmentedControlStyleGray: return resvanaGrayColor02();
    case RUISegmentedControlStyleLightBlue: return resvanaBrightBlueColor();
    case RUISegmentedControlStyleWhite: return Qt::white;
    }
    // A value outside the enum gives an invalid colour.
    return {};
}

RUISegmentedControl::RUISegmentedControl(const QStringList &items, RUISegmentedControlStyle style)
    : UISegmentedControl(items), style_(style)
{
    // The first segment starts out selected.
    setSelectedSegmentIndex(0);
    setTintColor(tintColorFor(style));
    setTitleTextAttributes({.font = resvanaBodyMedium()});
}

void RUISegmentedControl::didMoveToSuperview()
{
    UISegmentedControl::didMoveToSuperview();
    // The superview is null when the control is removed.
    if (!fullWidth_ || !superview())
        return;
    // Below required priority, so that stricter constraints can win.
    activate({
        (leading() == superview()->leading()).withPriority(UILayoutPriorityDefaultHigh),
        (trailing() == superview()->trailing()).withPriority(UILayoutPriorityDefaultHigh),
    });
}
