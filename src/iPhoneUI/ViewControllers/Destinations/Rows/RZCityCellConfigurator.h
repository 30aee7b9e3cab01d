#pragma once

#include "iPhoneUI/ViewControllers/Destinations/Rows/RZPopularDestinationBadgeProvider.h"

#include <memory>

class CityCell;
class Location;
class UILabel;

// Creates and configures destination cells.
class RZCityCellConfigurator
{
public:
    static inline const QString cityCellIdentifier = QStringLiteral("CityCellID");

    RZCityCellConfigurator();

    // Only suggestions are marked as popular.
    void setShowSuggestion(bool shows) { showSuggestion_ = shows; }

    static std::shared_ptr<CityCell> createCell();
    void configureCell(CityCell &cell, const Location &location) const;

private:
    void configureDestinationLabel(UILabel &label, const QString &name, bool isPopular) const;

    const RZPopularDestinationBadgeProvider popularDestinationBadgeProvider_;
    bool showSuggestion_ = false;
};

// A destination's subtitle without duplicates and without the parts already in its name.
QString stringByStrippingSubstring(const QString &name, const QString &subtitle);
