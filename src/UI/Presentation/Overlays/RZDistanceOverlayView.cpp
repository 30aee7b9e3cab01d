#include "UI/Presentation/Overlays/RZDistanceOverlayView.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIStackView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZDistanceOverlayView::RZDistanceOverlayView() : distanceLabel_(std::make_shared<UILabel>())
{
    QColor background = resvanaNavyBlueColor();
    background.setAlphaF(0.6f);
    setBackgroundColor(background);
    distanceLabel_->setTextColor(Qt::white);

    const auto content = std::make_shared<UIStackView>(std::vector<std::shared_ptr<UIView>>{
        std::make_shared<UIImageView>(UIImage::named("IconLocation")), distanceLabel_});
    content->setSpacing(8);
    content->setAlignment(UIStackViewAlignment::Center);
    content->setTranslatesAutoresizingMaskIntoConstraints(false);
    addSubview(content);
    activate({
        content->centerX() == centerX(),
        content->centerY() == centerY(),
        content->leading() >= leading(),
    });
}

void RZDistanceOverlayView::setDistance(double kilometres)
{
    const bool inMiles = RZSettings::shared()->useMiles();
    const QString unit = inMiles ? translatedStringForTag("miles") : translatedStringForTag("km");
    AttributedString text(distanceString(false, kilometres) + ' ', {.font = resvanaBoldSmallerLight()});
    text.append({unit, {.font = resvanaBoldSmall()}});
    distanceLabel_->setAttributedText(text);
}
