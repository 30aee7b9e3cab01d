#include "UI/Presentation/Overlays/IconAndText.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/UIStackView.h"

void centerIconAndText(UIView &view, const QString &iconName, const std::shared_ptr<UILabel> &text, double spacing)
{
    const auto icon = std::make_shared<UIImageView>(UIImage::named(iconName));
    icon->setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    const auto content = std::make_shared<UIStackView>(std::vector<std::shared_ptr<UIView>>{icon, text});
    content->setSpacing(spacing);
    content->setAlignment(UIStackViewAlignment::Center);
    content->setTranslatesAutoresizingMaskIntoConstraints(false);
    view.addSubview(content);
    activate({
        content->centerX() == view.centerX(),
        content->centerY() == view.centerY(),
        content->leading() >= view.leading() + 5,
    });
}
