#pragma once

#include "iPhoneUI/ViewControllers/Destinations/CityCell.h"

class UILayoutGuide;

// The same for phones: it takes the whole width, and turns round for languages that are read from the right.
class RZSelectDestinationCell : public CityCell
{
public:
    explicit RZSelectDestinationCell(const QString &reuseIdentifier = {});

    void shouldShowTravelGuideMessage(bool shows) override;
    void layoutSubviews() override { UITableViewCell::layoutSubviews(); }

private:
    void arrange();

    const std::shared_ptr<UILayoutGuide> texts_;
    LayoutConstraints variableConstraints_;
};
