#pragma once

#include "Core/DataModel/Responses/Destinations/RZJSONThemeDetails.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/DestinationCardCell.h"

class IconLine;

// A place of a theme, with what travellers recommend it for.
class ThemeDestinationCell : public DestinationCardCell
{
public:
    explicit ThemeDestinationCell(const QString &reuseIdentifier);
    void showEndorsements(const RZJSONDestinationInfo &destination, const QString &name);

private:
    const std::shared_ptr<IconLine> main_;
    const std::shared_ptr<UILabel> others_;
};
