#include "iPhoneUI/ViewControllers/PropertyPosts/PropertyPostViews.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UIButton> makePropertyPostButton(const QString &title)
{
    constexpr double height = 44, cap = 15;
    auto button = std::make_shared<UIButton>();
    button->setBackgroundImage(UIImage::named("CallToActionBackgroundLight").stretchable(cap, cap));
    button->titleLabel()->setFont(resvanaTitleMedium());
    button->setTitle(title);
    button->setTitleColor(Qt::white);
    activate({button->height() >= height});
    return button;
}

void addThinFrame(UIView &view)
{
    view.setBackgroundColor(Qt::white);
    view.layer()->setCornerRadius(4);
    view.layer()->setBorderWidth(1);
    view.layer()->setBorderColor(colorWithHexColor(0xcccccc));
}
