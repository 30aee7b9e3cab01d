/*
 * Lays out and fills a row for one way to reach a property. The constructor builds the labels and
 * constraints once. configure then writes all the texts, empty ones included, so that a reused
 * cell keeps nothing of its previous route. It sets the accessibility label last, because that
 * reads the duration and price back from their labels.
 */
#include "UI/Transport/RZHotelTransportInfoRouteCell.h"

#include "Core/DataModel/Transport/RZHotelTransportRoute.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static QString glyphForTransportType(RZHotelTransportType type)
{
    using enum RZHotelTransportType;
    static const QMap<RZHotelTransportType, QString> glyphs{
        {Taxi, IconGlyph::taxi},  {Train, IconGlyph::train},     {Tram, IconGlyph::tram},
        {Bus, IconGlyph::bus},    {Shuttle, IconGlyph::shuttle}, {Walk, IconGlyph::walkingPerson},
        {Metro, IconGlyph::metro}};
    // A type without an entry gives an empty string, and the row then shows no icon.
    return glyphs.value(type);
}

RZHotelTransportInfoRouteCell::RZHotelTransportInfoRouteCell()
    : UITableViewCell(UITableViewCellStyle::Default, identifier),
      transportTypeIconLabel_(styledLabel(resvanaFontWithSize(16), resvanaGrayColor02())),
      transportTypeTitleLabel_(styledLabel(resvanaTitleLight(), resvanaNavyBlueColor(), 0)),
      priceLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor())),
      durationLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor())),
      descriptionTextLabel_(styledLabel(resvanaSubtitleLight(), resvanaGrayColor01(), 0))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    const auto texts =
        columnOf({transportTypeTitleLabel_, rowOf({durationLabel_, priceLabel_}, 12), descriptionTextLabel_}, 4,
                 UIStackViewAlignment::Leading);
    // The 44 on the leading side keeps a column free for the icon, which stands outside the stack
    // and starts at 15. Without an icon the texts still line up with those of other rows.
    addFillingSubview(*contentView(), texts, {12, 44, 12, 15});
    addConstrainedSubviews(*contentView(), {transportTypeIconLabel_});
    // Follows the middle of the title, so beside a title of two lines the icon sits between them.
    activate({transportTypeIconLabel_->leading() == contentView()->leading() + 15,
              transportTypeIconLabel_->centerY() == transportTypeTitleLabel_->centerY()});
}

void RZHotelTransportInfoRouteCell::configure(const RZHotelTransportRoute &route)
{
    transportTypeIconLabel_->setText(glyphForTransportType(route.transportType));
    transportTypeTitleLabel_->setText(route.title);
    descriptionTextLabel_->setText(route.text);
    // A missing fare empties the label, while a fare of 0 is still formatted as a price.
    priceLabel_->setText(route.price ? formatPriceWithDigits(route.price->currencyCode, 0, route.price->amount)
                                     : QString());
    durationLabel_->setText(route.durationMinutes > 0
                                ? pluralizedStringForTag("ios_pb_transport_option_min", route.durationMinutes)
                                : QString());
    // A hidden label takes no space in the row, so the price moves to the start instead of
    // standing behind a gap of 12.
    durationLabel_->setHidden(durationLabel_->text().isEmpty());

    setAccessibilityLabel(
        joinedNonEmpty({route.title, durationLabel_->text(), priceLabel_->text(), route.text}, listSeparator()));
}
