#include "iPhoneUI/ViewControllers/Guides/Map/Annotations/GuideMapAnnotationView.h"

#include "Platform/Controls/UIButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"

GuideMapAnnotationView::GuideMapAnnotationView(const std::shared_ptr<MKAnnotation> &annotation,
                                               const QString &reuseIdentifier)
    : MKAnnotationView(annotation, reuseIdentifier)
{
    setCanShowCallout(true);
}

// Of the hundreds of markers on a map, few are ever selected.
void GuideMapAnnotationView::setSelected(bool selected, bool animated)
{
    MKAnnotationView::setSelected(selected, animated);
    if (selected && !routeButton_)
        addButtons();
}

void GuideMapAnnotationView::addButtons()
{
    constexpr QRectF buttonBounds(0, 0, 44, 44);
    routeButton_ = std::make_shared<UIButton>();
    routeButton_->setImage(UIImage::named("routerButton"));
    setAccessibilityText(*routeButton_, "directions_to_hotel");
    routeButton_->setBounds(buttonBounds);
    setLeftCalloutAccessoryView(routeButton_);

    const auto detailButton = std::make_shared<UIButton>(UIButtonType::DetailDisclosure);
    setAccessibilityText(*detailButton, "ios_guides_map_details");
    detailButton->setBounds(buttonBounds);
    setRightCalloutAccessoryView(detailButton);
}
