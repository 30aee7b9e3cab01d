/*
 * Makes the small views that the posting screens have in common: a button, a label for stars or
 * type, and a frame.
 */
#include "iPhoneUI/ViewControllers/PropertyPosts/PropertyPostViews.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/References/HotelType.h"
#include "UI/DesignSystem/Icons/RZRatingIconView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UIButton> makePropertyPostButton(const QString &title)
{
    constexpr double height = 44, cap = 15;
    auto button = std::make_shared<UIButton>();
    // The outer 15 points keep their shape and the middle stretches, so the corners aren't
    // distorted on a wide button.
    button->setBackgroundImage(UIImage::named("CallToActionBackgroundLight").stretchable(cap, cap));
    button->titleLabel()->setFont(resvanaTitleMedium());
    button->setTitle(title);
    button->setTitleColor(Qt::white);
    // A minimum rather than a fixed height, so a larger title can make the button grow.
    activate({button->height() >= height});
    return button;
}

std::shared_ptr<UILabel> makeStarsOrType(const Hotel &hotel, const QColor &typeColor)
{
    const HotelClass &stars = hotel.hotel_class;
    if (stars.valueAsFloat() > 0)
        return std::make_shared<RZRatingIconView>(stars.valueAsFloat(), 15, stars.isEstimated());
    // A property without a type gets an empty label, so callers can add the result without a null
    // check.
    return styledLabel(hotel.type ? hotel.type->name() : QString(), resvanaBody(), typeColor);
}

void addThinFrame(UIView &view)
{
    view.setBackgroundColor(Qt::white);
    view.layer()->setCornerRadius(4);
    view.layer()->setBorderWidth(1);
    view.layer()->setBorderColor(colorWithHexColor(0xcccccc));
}
