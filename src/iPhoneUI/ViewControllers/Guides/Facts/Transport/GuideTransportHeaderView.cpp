/*
 * Lays out a header 210 high, with an icon beside the city's name and the transport title, and a
 * centred description beneath. layoutSubviews places everything by hand as fractions of the
 * bounds, so the parts follow whatever width the view is given. In right-to-left languages the
 * icon and the two titles are mirrored afterwards.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Transport/GuideTransportHeaderView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/GuideGlyph.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/FrameArithmetic.h"

static const QColor headerBlue(39, 95, 148);

GuideTransportHeaderView::GuideTransportHeaderView(const QString &cityName)
    : UIView({0, 0, 0, 210}),
      cityIcon_(labelWithCustomFont(cityGuideFontWithSize(85), GuideGlyph::transport, headerBlue)),
      cityNameLabel_(styledLabel(resvanaSansCondBold().withSize(36), headerBlue)),
      cityTypeLabel_(styledLabel(resvanaSansCondLight().withSize(36), headerBlue)),
      cityDescriptionLabel_(styledLabel(resvanaSans().withSize(16), headerBlue, 3))
{
    cityNameLabel_->setText(cityName);
    cityNameLabel_->setMinimumScaleFactor(0.5);
    cityNameLabel_->setAccessibilityTraits(TraitHeader);
    showTranslation(*cityTypeLabel_, "ios_welcome_transport");
    cityTypeLabel_->setMinimumScaleFactor(0.5);
    cityDescriptionLabel_->setText(translatedStringForTag("ios_explorer_city_transport_subheader", cityName));
    cityDescriptionLabel_->setTextAlignment(TextAlignment::Center);
    for (const auto &label : {cityIcon_, cityNameLabel_, cityTypeLabel_, cityDescriptionLabel_})
        addSubview(label);
}

void GuideTransportHeaderView::layoutSubviews()
{
    const double width = bounds().width(), height = bounds().height();
    cityIcon_->setCenter({0.23 * width, 0.35 * height});
    // The icon has to be placed first, because the texts start from its right edge. With a width
    // of 320 and an icon 80 wide, the icon ends at 113.6, x is 120 and textWidth is 184, so the
    // texts end at 304.
    const double x = cityIcon_->frame().right() + 0.02 * width, textWidth = 0.95 * width - x;
    cityNameLabel_->setFrame({x, 0.15 * height, textWidth, 0.25 * height});
    cityTypeLabel_->setFrame({x, 0.31 * height, textWidth, 0.25 * height});
    cityDescriptionLabel_->setFrame({0.05 * width, 0.58 * height, 0.9 * width, 0.4 * height});
    if (!isRightToLeft())
        return;
    // Reflects each frame about the middle: one that runs from 120 to 304 in a width of 320 moves
    // to 16. The description has equal margins on both sides and can stay.
    for (const auto &label : {cityIcon_, cityNameLabel_, cityTypeLabel_})
        setLeft(*label, width - label->frame().right());
}
