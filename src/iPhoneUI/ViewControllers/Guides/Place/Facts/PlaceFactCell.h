#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

class UILabel;
struct RZGuideLocation;

// A fact about a place. Layouts read "detail" and "location".
class PlaceFactCell : public SSVTableViewCell
{
public:
    // The component decides which values of `detail` are shown.
    PlaceFactCell(const QString &component, const RZGuideLocation &location, const QVariantMap &detail);
    const Fields &fields() const override;

private:
    static const SSVShippedLayout descriptionLayout, overviewLayout, publicTransportLayout, openingHoursLayout;

    std::shared_ptr<UIView> makeDescription();
    std::shared_ptr<UIView> makeOverview();
    std::shared_ptr<UIView> makeOpeningHours();

    std::shared_ptr<UILabel> hoursLabel_; // of the opening hours
};
