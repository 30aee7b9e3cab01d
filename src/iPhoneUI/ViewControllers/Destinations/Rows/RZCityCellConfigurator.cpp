/*
 * Creates destination cells and fills them from a Location: name, subtitle, hotel count, travel
 * guide message and, for popular suggestions, a badge after the name. Texts are written even when
 * empty, so a reused cell does not keep those of its earlier row. setShowSuggestion must be called
 * before configureCell, which reads the flag when it decides on the badge.
 */
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZCityCellConfigurator.h"

#include "Core/DataModel/Locations/Address.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/UnitsStrings.h"
#include "Core/Stores/Destinations/CityGuides.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Properties/AddressAttributedTexts.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ScreenTraits.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationExperiments.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZSelectDestinationCell.h"

RZCityCellConfigurator::RZCityCellConfigurator()
    : popularDestinationBadgeProvider_(
          {.font = resvanaBodySmall(), .color = Qt::white, .backgroundColor = resvanaGreenColor()}, 2, {1, 3, 1, 3},
          translatedStringForTag("ios_badge_popular_location"))
{
}

std::shared_ptr<CityCell> RZCityCellConfigurator::createCell()
{
    // configureCell tests the same condition before it asks for the travel guide message, so the
    // two must change together.
    if (respectLayoutDirection())
        return std::make_shared<RZSelectDestinationCell>(cityCellIdentifier);
    return std::make_shared<CityCell>(cityCellIdentifier);
}

static QString subtitleOf(const Location &location)
{
    if (location.locationType() == LocationType::Country)
        return {};
    // A space rather than an empty text keeps the subtitle's line in place until the address is
    // known.
    const bool hasAddressLater = location.isCurrentLocation() && location.substring().isEmpty();
    if (hasAddressLater)
        return " ";
    // The server separates the parts with Latin commas in every language.
    return stringByStrippingSubstring(location.string(), location.substring()).trimmed().replace(", ", listSeparator());
}

void RZCityCellConfigurator::configureCell(CityCell &cell, const Location &location) const
{
    cell.setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    configureDestinationLabel(*cell.cityNameLabel(), location.string(), location.isPopular());
    cell.cityNameLabel()->setTextColor(resvanaNavyBlueColor());
    cell.subtitleLabel()->setText(subtitleOf(location));
    const int count = location.nr_hotels();
    // A count of zero leaves the label empty instead of saying that there are no hotels.
    cell.hotelCountLabel()->setText(count > 0 ? localizedNHotels(count) : QString());
    for (const auto &label : {cell.subtitleLabel(), cell.hotelCountLabel()}) {
        label->setTextColor(resvanaGrayColor());
        label->setFont(resvanaBodySmallerLight());
    }
    const bool isCity = location.locationType() == LocationType::City;
    // Must follow the subtitle's setText, because RZSelectDestinationCell reads that text here to
    // align the count. The guide lookup comes last and is skipped for places other than cities.
    cell.shouldShowTravelGuideMessage(respectLayoutDirection() && isCity
                                      && CityGuides::current().isGuideAvailableForCityUFI(location.ID()));
    // Must come after the plain texts, which these styled ones replace.
    if (const auto *address = dynamic_cast<const Address *>(&location)) {
        cell.cityNameLabel()->setAttributedText(attributedCellTitle(*address));
        cell.subtitleLabel()->setAttributedText(attributedCellSubtitle(*address));
    }
}

void RZCityCellConfigurator::configureDestinationLabel(UILabel &label, const QString &name, bool isPopular) const
{
    // The experiment is asked last, so it is not tracked for rows that could not show a badge
    // anyway.
    if (!isPopular || !showSuggestion_ || popularBadgeExperiment().trackVariant() == 0) {
        label.setText(name);
        label.setAccessibilityLabel(name);
        return;
    }
    constexpr double belowBaseline = -3;
    AttributedString badge = popularDestinationBadgeProvider_.attributedString();
    badge.addAttributes({.baselineOffset = belowBaseline});
    AttributedString text(prefixBidiForString(name) + ' ');
    text.append(badge);
    label.setAttributedText(text);
    // The badge is a picture, so its words are added here for screen readers.
    label.setAccessibilityLabel(name + listSeparator() + translatedStringForTag("ios_badge_popular_location"));
}

// For "Paris" and "Paris, Texas, USA, USA", the prefix "Paris," is cut, the parts become "Texas",
// "USA", "USA", and the result is "Texas, USA". The comma in the prefix test keeps "Paris" from
// matching "Parish, USA".
QString stringByStrippingSubstring(const QString &name, const QString &subtitle)
{
    const QString rest = subtitle.startsWith(name + ',') ? subtitle.mid(name.size() + 1) : subtitle;
    // Trimmed before the comparison, or "USA" and " USA" would count as different.
    QStringList parts = mapped(rest.split(','), [](const QString &part) { return part.trimmed(); });
    return parts.removeDuplicates() > 0 ? parts.join(", ") : rest;
}
