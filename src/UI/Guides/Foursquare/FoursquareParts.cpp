/*
 * Frames the content of the Foursquare views with margins, a bottom line and a tap recognizer that
 * does nothing but report to analytics.
 */
#include "UI/Guides/Foursquare/FoursquareParts.h"

#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"

void fillFoursquareView(UIView &view, const std::shared_ptr<UIView> &content, const char *tapEvent,
                        const QString &eventLabel)
{
    constexpr double margin = 16;
    const auto line = std::make_shared<RZSeparatorView>();
    line->setLineColor(QColor(229, 234, 238));
    addFillingSubview(view, content, {margin, margin, margin, margin});
    addConstrainedSubviews(view, {line});
    // The line is inset only at its leading end.
    activate({line->leading() == view.leading() + margin, line->trailing() == view.trailing(),
              line->bottom() == view.bottom()});
    // The label is copied but the event name only as a pointer, so pass a literal.
    view.addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(
        [=] { GoogleAnalyticsHelper::trackEvent(tapEvent, "Cityguide Restaurants", eventLabel); }));
}
