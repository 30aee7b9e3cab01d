/*
 * Builds the icon-and-label row that overlay views place in their centre.
 */
#include "UI/Presentation/Overlays/IconAndText.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"

void centerIconAndText(UIView &view, const QString &iconName, const std::shared_ptr<UILabel> &text, double spacing)
{
    const auto icon = std::make_shared<UIImageView>(UIImage::named(iconName));
    // The icon keeps its full width, so in a narrow view the label is what gives way.
    icon->setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    const auto content = rowOf({icon, text}, spacing, UIStackViewAlignment::Center);
    addConstrainedSubviews(view, {content});
    // As the row is centred, the minimum of 5 at the leading edge holds at the trailing edge too.
    activate({
        content->centerX() == view.centerX(),
        content->centerY() == view.centerY(),
        content->leading() >= view.leading() + 5,
    });
}
