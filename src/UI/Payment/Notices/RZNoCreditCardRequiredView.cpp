/*
 * Shows a crossed-out card icon beside a text that names the property. The constructor builds the
 * row once and setInsets() attaches it; setHotel() changes the text and useGreenBackground() the
 * style, both independently of the layout. sizeThatFits() repeats the arithmetic of that row by
 * hand, so the icon size, the spacing and the insets have to stay the same in both places.
 */
#include "UI/Payment/Notices/RZNoCreditCardRequiredView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/RZAttributedStringProvider.h"

static constexpr double noCardIconSize = 32;

static double noCardSpacing()
{
    return Device::isTablet() ? 20 : 8;
}

RZNoCreditCardRequiredView::RZNoCreditCardRequiredView() : label_(styledLabel(resvanaBody(), resvanaGreenColor01(), 0))
{
    const double spacing = noCardSpacing();
    const auto icon = labelWithCustomFont(resvanaFontWithSize(30), IconGlyph::cardCrossedOut, resvanaGreenColor());
    icon->setTextAlignment(TextAlignment::Center);
    activate({icon->width() == noCardIconSize, icon->height() == noCardIconSize});
    // Must be set before setInsets(), which detaches content_ and attaches it again.
    content_ = rowOf({icon, label_}, spacing, UIStackViewAlignment::Center);
    setInsets({spacing, spacing, spacing, spacing});
    setClipsToBounds(true);
    if (Device::isTablet())
        useGreenBackground(true);
}

RZNoCreditCardRequiredView::RZNoCreditCardRequiredView(const Hotel &hotel) : RZNoCreditCardRequiredView()
{
    setHotel(hotel);
}

void RZNoCreditCardRequiredView::setHotel(const Hotel &hotel)
{
    // The name becomes part of markup, so characters such as < in it must not be read as a tag.
    // Without a name the text is left empty rather than showing a sentence with a hole.
    const QString name = RZAttributedStringProvider::escapeString(hotel.localizedName());
    const TranslationTag tag = Device::isTablet() ? "ios_no_cc_required_bp"_tag : "ios_no_cc_required_bp_v2"_tag;
    const QString markup = name.isEmpty() ? QString() : translatedStringForTag(tag, name);
    label_->setAttributedText(RZAttributedStringProvider::attributedStringForTag(markup, std::optional(resvanaBody())));
}

void RZNoCreditCardRequiredView::setInsets(const UIEdgeInsets &insets)
{
    insets_ = insets;
    // Detached first, so that the constraints for the old insets go away before the new ones are
    // added.
    content_->removeFromSuperview();
    addFillingSubview(*this, content_, insets);
}

void RZNoCreditCardRequiredView::useGreenBackground(bool isGreen)
{
    setBackgroundColor(isGreen ? resvanaGreenColor05() : Qt::white);
    layer()->setCornerRadius(isGreen ? 0 : 4);
    layer()->setBorderWidth(isGreen ? 0 : 1);
    layer()->setBorderColor(resvanaGreenColor());
}

QSizeF RZNoCreditCardRequiredView::sizeThatFits(const QSizeF &size) const
{
    // On a phone with the initial insets, a width of 320 leaves 320 - 8 - 32 - 8 - 8 = 264 for the
    // text. The height never falls below that of the icon.
    const double textWidth = size.width() - insets_.left - noCardIconSize - noCardSpacing() - insets_.right;
    const double textHeight = label_->sizeThatFits({textWidth, TextBox::unlimited}).height();
    return {size.width(), insets_.top + std::max(textHeight, noCardIconSize) + insets_.bottom};
}
