/*
 * Renders a text as a coloured badge and wraps the picture in an attributed string, so that it can
 * stand inside a label's text. The first request draws it and later ones get the stored result.
 */
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZPopularDestinationBadgeProvider.h"

#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"

RZPopularDestinationBadgeProvider::RZPopularDestinationBadgeProvider(const TextAttributes &attributes,
                                                                     double cornerRadius, const UIEdgeInsets &padding,
                                                                     const QString &text)
    : attributes_(attributes), cornerRadius_(cornerRadius), padding_(padding), text_(text)
{
}

const AttributedString &RZPopularDestinationBadgeProvider::attributedString() const
{
    if (attributedString_.isEmpty())
        attributedString_ = generate();
    return attributedString_;
}

AttributedString RZPopularDestinationBadgeProvider::generate() const
{
    TextAttributes textAttributes = attributes_;
    // The label's own background fills the badge, so the colour is taken out of the text, where it
    // would be painted again behind the letters.
    textAttributes.backgroundColor.reset();
    RZInsetLabel label;
    label.setAttributedText(AttributedString(text_, textAttributes));
    label.setTextInsets(padding_);
    label.setTextAlignment(TextAlignment::Center);
    label.setBackgroundColor(attributes_.backgroundColor.value_or(Qt::transparent));
    label.layer()->setCornerRadius(cornerRadius_);
    label.setClipsToBounds(true);
    // Needs the text and insets set above to find the size, and must precede the drawing.
    label.sizeToFit();
    return AttributedString(TextAttachment{label.picture(UIScreen::main().scale())});
}
