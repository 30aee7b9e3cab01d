#pragma once

#include "iPhoneUI/ViewControllers/Destinations/Rows/CityCell.h"

class UILayoutGuide;

// The phone's destination cell: full width, and mirrored in right-to-left languages.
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
